#pragma once
#include "core/commands/CommandHook.h"
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"

class TopFooterNavPanel;
struct BuddyItem;

// The buttons along the bottom of the home screen, with their dots. After a click it takes no other until the home
// screen has been left and come back.
class TopFooterNavCommand final : public TypedBaseCommand<TopFooterNavCommand> {
 public:
  std::function<void(const DeepLinkPtr&)> onButtonPushed;

  void UpdateTabs();
  void SetFriendRequests();
  void SetCountryClubNotifications();
  void SetDailyBonusNotification();
  void CheckDevice();  // another swing device, or none, is in use

  GameObject* DailyBonusFTESprite() const;  // what the tutorial points at

 private:
  void OnRun() override;
  void OnSuspend() override;
  void OnResume() override;

  void ListenToEvents();
  void OnFriendEvent(const BuddyItem& item);
  void OnDebugCommand(const CommandHook::Words& words);

  void Animate(Routine next);
  void StartClickLoop();
  Routine ClickLoop();
  DeepLinkPtr LinkOf(const GameObject* clicked) const;

  Ref<TopFooterNavPanel> panel;
  Ref<::Run> clickLoop, movement;
};
