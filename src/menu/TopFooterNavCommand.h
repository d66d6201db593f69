#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/deeplinks/DeepLink.h"

class TopFooterNavPanel;
struct BuddyItem;
struct Player;

// The buttons along the bottom of the home screen, with their dots. After a click it takes no other until the home
// screen has been left and come back.
class TopFooterNavCommand final : public TypedBaseCommand<TopFooterNavCommand> {
 public:
  std::function<void(const DeepLinkPtr&)> onButtonPushed;

  void UpdateTabs();
  void SetFriendRequests();
  void SetCountryClubNotifications();
  void SetDailyBonusNotification();

 private:
  void OnRun() override;
  void OnSuspend() override;
  void OnResume() override;

  void Animate(Routine next);
  Routine ClickLoop();
  DeepLinkPtr LinkOf(const GameObject* clicked) const;
  Routine AskToQuit();
  void OnFriendEvent(const BuddyItem& item);

  Ref<TopFooterNavPanel> panel;
  Ref<::Run> clickLoop, movement;
};
