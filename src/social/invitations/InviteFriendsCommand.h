#pragma once
#include "social/FriendsLoaderCommand.h"
#include "social/FriendsLogic.h"

class InviteFriendsPanel;

// Lets the player choose friends for a game, a venue's room or a club. The owner sends the invitations on
// `OnInvitePressed`, and then ends this command.
class InviteFriendsCommand final : public TypedBaseCommand<InviteFriendsCommand> {
 public:
  FriendsLoaderCommand::DataType dataType = FriendsLoaderCommand::DataType::Friends;  // or NonCCFriends
  int maxCount = 1;

  FriendsLogic::Friends selectedFriends;  // in the order of selecting
  Event<void()> OnInvitePressed;
  Event<void(const std::string& userId)> OnPlayerSelect;

 private:
  Routine RunInternal() override;
  void SetLockInputInternal(bool) override {}  // only the back key respects the lock

  void CreateHandle();
  void OnFriendPressed(const std::shared_ptr<FriendData>& player);

  Ref<InviteFriendsPanel> inviteFriendsPanel;
};
