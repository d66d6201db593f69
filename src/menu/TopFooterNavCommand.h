#pragma once
#include "core/commands/CommandHook.h"
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"

class ClickListener;
class TopFooterNavPanel;
struct BuddyItem;

// The buttons along the bottom of the home screen, with their notification dots. After a click, further clicks are
// ignored until the home screen is shown again.
class TopFooterNavCommand final : public TypedBaseCommand<TopFooterNavCommand> {
 public:
  std::function<void(const DeepLinkPtr&)> onButtonPushed;

  void UpdateTabs();
  void SetFriendRequests();
  void SetCountryClubNotifications();
  void SetDailyBonusNotification();
  void CheckDevice();  // call after a change of swing device

  GameObject* DailyBonusFTESprite() const;  // target of the tutorial's pointer

 private:
  void OnRun() override;
  void OnSuspend() override;
  void OnResume() override;

  void ListenToEvents();
  void OnFriendEvent(const BuddyItem& item);
  void OnDebugCommand(const CommandHook::Words& words);

  void Animate(Routine next);
  Routine ClickLoop();
  DeepLinkPtr LinkOf(const GameObject* clicked) const;

  Ref<TopFooterNavPanel> panel;
  Ref<ClickListener> clicks;
  Ref<::Run> clickLoop, movement;
};
