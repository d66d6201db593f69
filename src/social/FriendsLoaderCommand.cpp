/*
 * Runs one job on the player's friendships, chosen by dataType: loading lists into the session,
 * listing friends for a club to invite, or changing one friendship. Load chains the list requests
 * and goes no further once friends or requests have failed. ChangeFriendship sends the change,
 * lets FriendsLogic apply it to the session's lists, and falls back to a full Load if they do not
 * fit. Callers read the outcome from `result` once the command has ended.
 */
#include "social/FriendsLoaderCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/clubs/GetCountryClubInviteList.h"
#include "net/api/devices/GetSwingDeviceBuddyListRequest.h"
#include "net/api/players/GetBlockedPlayersRequest.h"
#include "net/api/players/GetMiniProfileRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/InSwingDeviceSessionRequestCommand.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "social/FriendsLogic.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingDeviceSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

Ref<FriendsLoaderCommand> FriendsLoaderCommand::Create(BaseCommand* parent, DataType dataType,
                                                       const std::string& userId) {
  const auto command = Create(parent);
  command->dataType = dataType;
  command->userId = userId;
  return command;
}

Routine FriendsLoaderCommand::RunInternal() {
  switch (dataType) {
    case DataType::AddFriend: return ChangeFriendship(BuddyOp::SendRequest);
    case DataType::RemoveFriend: return ChangeFriendship(BuddyOp::RemoveBilateral);
    case DataType::AcceptFriend: return ChangeFriendship(BuddyOp::AcceptRequestAndAdd);
    case DataType::DeclineFriend: return ChangeFriendship(BuddyOp::RejectRequest);
    case DataType::NonCCFriends: return LoadNonCCFriends();
    default: return Load();
  }
}
Routine FriendsLoaderCommand::Load() {
  // Friends runs just this step, Requests just the next one, and FriendsAndRequests all three.
  // `result` starts as Success, so skipping this step does not hold up the next.
  if (dataType != DataType::Requests) co_await LoadBuddies(GetBuddyListRequest::Type::Friends);
  if (dataType != DataType::Friends && result == Result::Success) {
    co_await LoadBuddies(GetBuddyListRequest::Type::FriendRequests);
  }
  if (dataType == DataType::FriendsAndRequests && result == Result::Success) co_await LoadBlockedPlayers();
}

SendOptions FriendsLoaderCommand::Progress(const char* key) const {
  return showProgress ? SendOptions{.message = StringTable::GetString(key)} : inSilence;
}

Routine FriendsLoaderCommand::LoadBuddies(GetBuddyListRequest::Type type) {
  const bool areFriends = type == GetBuddyListRequest::Type::Friends;
  // Set in advance so that each early exit below reports a failure; only the last line turns it
  // back into Success.
  result = Result::Failure;
  const auto request = New<GetBuddyListRequest>(type);
  const char* progressKey = areFriends ? "webrequest.gettingfriends" : "webrequest.gettingfriendrequests";
  if (!co_await Send(this, request, Progress(progressKey))) co_return;

  for (ActorData& actor : request->response->actors) {
    // An experience of -1 marks an actor whose details are still to be fetched, at the cost of one
    // request each. If one of these fails, the routine ends before it has touched the session's
    // lists.
    if (actor.experience != -1) continue;
    const auto details = New<GetMiniProfileRequest>(actor.userId);
    if (!co_await Send(this, details, Progress("webrequest.iprequest"))) co_return;
    actor.averageScore = details->response->averageScore.value_or(Decimal());
    actor.country = details->response->country;
    actor.experience = details->response->experienceLevel;
    actor.tier = details->response->tier;
    actor.hallOfFame = details->response->hallOfFame;
  }

  // Has to follow the loop above, because the new records copy the actors' fields.
  auto buddies = FriendsLogic::CreateFriendList(request->response->actors);
  if (areFriends) {
    SessionLogic::HandleFriendList(std::move(buddies), FriendListCacheType::Friends);
  } else {
    ClientSession::Instance().pendingFriends = std::move(buddies);
    // The loaded list takes the place of the ids announced by events. Keeping them would make
    // NumPendingFriends count the same request twice.
    ClientSession::Instance().pendingFriendUserIds.clear();
  }
  FriendsLogic::onTiesChanged->Raise();
  // Writes into the records of the session's friends, so it must come after the new list is
  // stored.
  if (SwingDeviceLogic::IsValidSwingDeviceSession()) co_await LoadSwingDeviceBuddies();
  // Dispatched last, because a change that an event makes to the list would be lost if the loaded
  // list replaced it afterwards.
  RavorerRequestHandler::Instance().DispatchEvents(request->response->events);
  result = Result::Success;
}

Routine FriendsLoaderCommand::LoadBlockedPlayers() {
  const auto request = New<GetBlockedPlayersRequest>(PlayerLogic::CurrentPlayer()->csUserId);
  // A failure here leaves `result` as it was, so friends and requests that have just loaded still
  // count as a success.
  if (!co_await Send(this, request, Progress("webrequest.gettingblockedplayers"))) co_return;
  ClientSession::Instance().blockedUserIds = request->response->userIds;
  FriendsLogic::onTiesChanged->Raise();
}

Routine FriendsLoaderCommand::LoadSwingDeviceBuddies() {
  // Relies on the check for a valid device session that LoadBuddies makes before the call.
  const SwingDeviceType device = ClientSession::Instance().swingDeviceSession->swingDeviceType;
  const auto request = New<GetSwingDeviceBuddyListRequest>(device);
  const auto runner = InSwingDeviceSessionRequestCommand::Create(this, request, "webrequest.getSkyTrakBuddyList");
  runner->showProgress = runner->showFailureMessage = showProgress;
  co_await Call(runner);
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return;
  for (const auto& one : ClientSession::Instance().friends) {
    // Friends who are not in the device's list go back to None, so that no type lingers from an
    // earlier load.
    one->swingDeviceType = request->ContainsUserId(one->userId) ? device : SwingDeviceType::None;
  }
}

Routine FriendsLoaderCommand::LoadNonCCFriends() {
  const auto request = New<GetCountryClubInviteList>();
  if (!co_await Send(this, request, Progress("webrequest.gettingfriends"))) {
    result = Result::Failure;
    co_return;
  }
  invitable = FriendsLogic::SortedByUsername(FriendsLogic::CreateFriendList(*request->response));
  // Keeps friends without a club: of three with the club ids 0, 12 and 0, two remain.
  std::erase_if(invitable, [](const auto& one) { return one->csCountryClubId != 0; });
}

// Reloads the session's lists if they turn out to be out of date.
Routine FriendsLoaderCommand::ChangeFriendship(BuddyOp operation) {
  const auto request = New<BuddyOpRequest>(operation, userId);
  SendOptions options = Progress("webrequest.updatefriendstatus");
  // This error shows no message, in keeping with LooksSuccessful, which hides the block from the
  // player.
  options.shouldShowFailure = Except(ServerError::UserIgnored);
  if (!co_await Send(this, request, options)) {
    result = Result::Failure;
    isIgnored = request->errorCode == ServerError::UserIgnored;
  } else if (!FriendsLogic::HandleBuddyOp(operation, userId)) {
    co_await EndOfFrame();
    // Load reads dataType. Left at RemoveFriend, for example, it would load friends and requests
    // but skip the blocked players.
    dataType = DataType::FriendsAndRequests;
    co_await Load();
  }
}
