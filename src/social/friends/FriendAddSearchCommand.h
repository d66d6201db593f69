#pragma once
#include "social/FriendsLogic.h"
#include "social/friends/FriendsPageCommand.h"

class FindFriendsPanel;
class FriendRequestConfirmatonPanel;

// The page for finding new friends, among suggestions or by name, and sending them requests.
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
