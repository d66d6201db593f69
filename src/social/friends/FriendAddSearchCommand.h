#pragma once
#include "social/FriendsLogic.h"
#include "social/friends/FriendsPageCommand.h"

class FindFriendsPanel;
class FriendRequestConfirmatonPanel;

// The page on which new friends are found, among suggestions or by name, and asked.
class FriendAddSearchCommand final : public FriendsPageCommand {
 private:
  Routine Open() override;
  RoutineOf<std::optional<FriendsLogic::Friends>> LoadSuggestions();
  void ShowSuggestions();
  Routine Search();
  Routine AddFriend(std::shared_ptr<FriendData> player);
  Routine ConfirmRequest(std::shared_ptr<FriendData> player);

  Ref<FindFriendsPanel> findFriendsPanel;
  Ref<FriendRequestConfirmatonPanel> friendConfirmationPanel;
  std::optional<FriendsLogic::Friends> suggestedFriends;
  bool isAdding = false;
};
