#pragma once
#include "net/api/social/BuddyOpRequest.h"
#include "social/friends/FriendsPageCommand.h"

class FriendsBlockedPanel;

// The page of the blocked players. Blocks and unblocks through the game server, unlike `BlockPlayerCommand`, which uses
// the store's server.
class FriendsBlockedCommand final : public FriendsPageCommand {
 private:
  Routine Open() override;
  Routine LoadBlockedPlayers();
  Routine VisitProfile(std::string userId);
  Routine ShowInformation();
  Routine CheckPlayer();
  Routine ConfirmBlock(std::shared_ptr<FriendData> player);
  Routine Block(std::string userId);
  Routine Unblock(std::string userId);

  Ref<FriendsBlockedPanel> friendsBlockedPanel;
  bool isChecking = false;  // from a search until its confirmation has gone
};
