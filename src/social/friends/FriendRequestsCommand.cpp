/*
 * Loads the friend requests, shows them and reloads after each event or answer. The loader updates
 * the session's list and the panel then redraws from it, so no request is passed between the two
 * directly.
 */
#include "social/friends/FriendRequestsCommand.h"

#include "social/friends/FriendRequestPanel.h"
#include "state/session/PushedEvents.h"

Routine FriendRequestsCommand::Open() {
  // Listening starts before the first load, so an event during that load is followed as well.
  SessionLogic::onFriendEvent->Add(this, [this](const BuddyItem&) { StartRoutine(FollowNews()); });
  co_await RunLoader(DataType::Requests);
  friendRequestPanel = OwnPage(CreateFriendRequestPanel());
  FriendList& list = *friendRequestPanel->requestList;
  list.onApprove.Add(
      this, [this](const auto& player) { StartRoutine(UpdateRequests(DataType::AcceptFriend, player->userId)); });
  list.onDecline.Add(
      this, [this](const auto& player) { StartRoutine(UpdateRequests(DataType::DeclineFriend, player->userId)); });
  list.onProfile.Add(this, [this](const auto& player) { StartRoutine(VisitProfile(player->userId)); });
  friendRequestPanel->Refresh();
}

// The id is taken by value, because the routine may outlive the caller's string.
Routine FriendRequestsCommand::RunLoader(DataType type, std::string userId) {
  co_await Call(FriendsLoaderCommand::Create(this, type, userId));
}

// Called after every friend event, because a request may have arrived or been withdrawn.
Routine FriendRequestsCommand::FollowNews() {
  const auto loader = FriendsLoaderCommand::Create(this, DataType::Requests);
  loader->showProgress = false;
  co_await Call(loader);
  // An event can arrive while Open is still loading, before there is a panel.
  if (friendRequestPanel) friendRequestPanel->Refresh();
}

// A failure leaves the session's list as it was, and with it the row.
Routine FriendRequestsCommand::UpdateRequests(DataType type, std::string userId) {
  co_await RunLoader(type, userId);
  friendRequestPanel->Refresh();
}

Routine FriendRequestsCommand::VisitProfile(std::string userId) {
  // ShowProfile returns false if a profile was already open; then nothing is reloaded. Otherwise
  // the visit may have changed the requests.
  if (co_await ShowProfile(userId, Header::Running)) co_await UpdateRequests(DataType::Requests);
}
