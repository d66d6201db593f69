/*
 * Declares a page whose routines reload the session's requests and then refresh one shared panel.
 */
#pragma once
#include "social/FriendsLoaderCommand.h"
#include "social/friends/FriendsPageCommand.h"

class FriendRequestPanel;

// The page on which requests are accepted or declined.
class FriendRequestsCommand final : public FriendsPageCommand {
 private:
  using DataType = FriendsLoaderCommand::DataType;

  Routine Open() override;
  Routine RunLoader(DataType type, std::string userId = {});
  Routine UpdateRequests(DataType type, std::string userId = {});
  Routine FollowNews();
  Routine VisitProfile(std::string userId);

  // Null until Open has finished its first load.
  Ref<FriendRequestPanel> friendRequestPanel;
};
