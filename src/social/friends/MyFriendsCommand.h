#pragma once
#include "social/friends/FriendsPageCommand.h"

class MyFriendsPanel;

// The first page of the friends screen: the player's friends.
class MyFriendsCommand final : public FriendsPageCommand {
 public:
  Event<void(const std::string& userId)> OnPlaySelect;

 private:
  Routine Open() override;
  void OnResume() override { StartRoutine(Reload()); }
  Routine Reload(bool showsProgress = true);
  Routine VisitProfile(std::string userId);

  Ref<MyFriendsPanel> myFriendsPanel;
};
