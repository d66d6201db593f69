/*
 * Keeps the session's friends, friend requests and blocked ids, and turns server records into the
 * FriendData that the lists hold. The player's own actions arrive through HandleBuddyOp and server
 * events through HandleBuddyEvent; both edit the same lists in ClientSession and then raise
 * onTiesChanged. A request is either a full record in pendingFriends, once loaded, or a bare id in
 * pendingFriendUserIds, when an event has announced it. Copies of a list share their records, so a
 * change to a record shows in all of them.
 */
#include "social/FriendsLogic.h"

#include "clubs/CCInvitee.h"
#include "core/logging/DebugUtils.h"
#include "net/api/social/GetFriendRecommendationsRequest.h"
#include "net/events/SocialEvents.h"
#include "net/records/ActorData.h"
#include "net/records/PlayerSearchData.h"
#include "net/transport/ClientSession.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/Player.h"

// These values are compared with the type of incoming events, so they must match what the server
// sends. HandleBuddyEvent changes no list for other values.
enum BuddyEventType { Blocked = 1, RequestReceived = 4, RequestAccepted = 6, Removed = 8 };

// Only a received request counts as Requests; an accepted one, type 6, becomes None.
BuddyItem::BuddyItem(const BuddyEvent& event)
    : userId(event.userId),
      username(event.username),
      type(event.type == RequestReceived ? Type::Requests : Type::None) {}

namespace FriendsLogic {
static ClientSession& Session() { return ClientSession::Instance(); }

// The iterator points into the list passed in and is valid only until that list changes. The lists
// must not hold null records.
static auto Find(const std::string& userId, const Friends& friends) {
  return std::find_if(friends.begin(), friends.end(), [&](const auto& one) { return one->userId == userId; });
}
std::shared_ptr<FriendData> FindByUserId(const std::string& userId, const Friends& friends) {
  const auto found = Find(userId, friends);
  return found == friends.end() ? nullptr : *found;
}
// A friend wins over a request with the same id.
std::shared_ptr<FriendData> FindFriendData(const std::string& userId) {
  const auto found = FindByUserId(userId, Session().friends);
  return found ? found : FindByUserId(userId, Session().pendingFriends);
}
bool IsFriend(const std::string& userId) { return FindByUserId(userId, Session().friends) != nullptr; }
bool IsPendingFriend(const std::string& userId) { return FindByUserId(userId, Session().pendingFriends) != nullptr; }
int NumFriends() { return int(Session().friends.size()); }
// The two lists complement each other: 3 loaded records and 2 announced ids make 5 requests.
// AnnounceRequest skips ids that already have a record, which keeps the sum right.
int NumPendingFriends() { return int(Session().pendingFriends.size() + Session().pendingFriendUserIds.size()); }

// Works on its own copy of the list, so the order in the session stays as it is.
Friends SortedByUsername(Friends friends) {
  std::ranges::sort(friends, [](const auto& a, const auto& b) { return FriendData::CompareByUsername(*a, *b); });
  return friends;
}
Friends GetFriendsSortedByUsername() { return SortedByUsername(Session().friends); }
Friends GetOnlineFriends() {
  Friends online = GetFriendsSortedByUsername();
  std::erase_if(online, [](const auto& one) {
    // Outside device mode the type of device does not matter. In device mode, an online friend
    // whose type differs from the current one is dropped as well.
    const bool hasOtherDevice =
        SwingDeviceManager::IsDeviceMode() && one->swingDeviceType != SwingDeviceManager::swingDeviceMode();
    return !one->isOnline || hasOtherDevice;
  });
  return online;
}

// swingDeviceType stays None here until the loader has fetched the device's list, and
// GetOnlineFriends compares it in device mode.
static std::shared_ptr<FriendData> CreateFriend(const ActorData& actor) {
  auto made = std::make_shared<FriendData>();
  made->userId = actor.userId;
  made->username = actor.username;
  made->isOnline = actor.Has(ActorStatusFlags::Online);
  made->isBusy = actor.Has(UserConditions::Busy);
  made->experienceLevel = actor.experience;
  made->tier = actor.tier;
  made->hallOfFame = actor.hallOfFame;
  made->averageScore = actor.averageScore;
  made->countryCode = actor.country;
  made->badges = actor.badges;
  return made;
}
// The records of searches, recommendations and invitations share these field names.
template <class Listed>
static std::shared_ptr<FriendData> CreateListed(const Listed& player) {
  auto made = std::make_shared<FriendData>();
  made->userId = player.userId;
  made->username = player.username;
  made->experienceLevel = player.level;
  made->tier = player.tier;
  // Wrapping the value accepts records with a plain score as well as those with an optional one; a
  // missing score becomes zero.
  made->averageScore = std::optional<Decimal>(player.averageScore).value_or(Decimal());
  return made;
}
static std::shared_ptr<FriendData> CreateFriend(const PlayerSearchData& player) {
  auto made = CreateListed(player);
  made->countryCode = player.country;
  made->isOnline = player.status != PlayerStatus::Offline;
  // A busy player counts as online too, since Busy differs from Offline.
  made->isBusy = player.status == PlayerStatus::Busy;
  return made;
}
static std::shared_ptr<FriendData> CreateFriend(const RecommendationResult& recommendation) {
  auto made = CreateListed(recommendation.player);
  made->countryCode = recommendation.player.country;
  // No status is read from this record, so isOnline and isBusy keep their default of false and say
  // nothing about the player.
  made->isPresenceKnown = false;
  made->suggestionReason = recommendation.recommendationType;
  made->mutualFriend = recommendation.mutualFriend;
  return made;
}
static std::shared_ptr<FriendData> CreateFriend(const CCInvitee& invitee) {
  auto made = CreateListed(invitee);
  made->countryCode = invitee.countryCode;
  made->isPresenceKnown = false;
  made->csUserId = invitee.csUserId;
  made->ccInviteId = invitee.invitationId;
  made->avatarProfile = invitee.avatarImage;
  made->customAvatar = invitee.hasCustomAvatar;
  made->csCountryClubId = invitee.csClubId;
  return made;
}

// The type of the record selects the CreateFriend overload, so those overloads must be declared
// above this template. The result keeps the order and the number of the records.
template <class Record>
static Friends CreateEach(const std::vector<Record>& records) {
  Friends made;
  for (const Record& record : records) made.push_back(CreateFriend(record));
  return made;
}
Friends CreateFriendList(const std::vector<ActorData>& actors) { return CreateEach(actors); }
Friends CreateFriendList(const std::vector<CCInvitee>& invitees) { return CreateEach(invitees); }
Friends CreateFriends(const std::vector<PlayerSearchData>& players) { return CreateEach(players); }
Friends CreateFriends(const std::vector<RecommendationResult>& recommendations) { return CreateEach(recommendations); }

static bool Contains(const std::vector<std::string>& ids, const std::string& userId) {
  return std::find(ids.begin(), ids.end(), userId) != ids.end();
}
bool RemoveByUserId(const std::string& userId, Friends& friends) {
  const auto found = Find(userId, friends);
  if (found == friends.end()) return false;
  friends.erase(found);
  return true;
}

// Removes a friend or a friend request. Returns false if neither was listed.
static bool EndFriendship(const std::string& userId) {
  // Both removals run before the result is combined, and the erase below stands first in its
  // expression. Otherwise `||` could skip a list once an earlier one had matched.
  const bool wasFriend = RemoveByUserId(userId, Session().friends);
  const bool hadAsked = RemoveByUserId(userId, Session().pendingFriends);
  return std::erase(Session().pendingFriendUserIds, userId) > 0 || wasFriend || hadAsked;
}
static bool AcceptFriend(const std::string& userId) {
  // This shared pointer keeps the record alive while EndFriendship takes it out of the requests.
  const auto request = FindByUserId(userId, Session().pendingFriends);
  // A request known only by its announced id has no record to move. The false result then makes
  // the loader fetch the lists again.
  if (!request || IsFriend(userId)) return false;
  EndFriendship(userId);
  Session().friends.push_back(request);
  return true;
}
static void AnnounceRequest(const std::string& userId) {
  auto& announced = Session().pendingFriendUserIds;
  // A repeated event adds nothing, so the number of requests does not grow with it.
  if (!IsPendingFriend(userId) && !Contains(announced, userId)) announced.push_back(userId);
}

// The other details come with the next load of the list.
static void AddNewFriend(const BuddyEvent& event) {
  if (IsFriend(event.userId)) return;
  EndFriendship(event.userId);  // the player may also have sent a request
  auto made = std::make_shared<FriendData>();
  made->userId = event.userId;
  made->username = event.username;
  Session().friends.push_back(made);
  // The new record has just an id and a name, so the list no longer counts as cached.
  Session().friendListCache = FriendListCacheType::None;
}

bool IsPlayerBlocked(const std::string& userId) { return Contains(Session().blockedUserIds, userId); }
bool CanBecomeFriend(const std::string& userId) { return !IsFriend(userId) && !IsPlayerBlocked(userId); }
void AddBlockedPlayer(const std::string& userId) {
  // The result does not matter here, since a player who is neither a friend nor a requester can be
  // blocked too.
  EndFriendship(userId);
  // Keeps each id in the list once, even if the block is reported both by the command and by an
  // event.
  if (!IsPlayerBlocked(userId)) Session().blockedUserIds.push_back(userId);
  onTiesChanged->Raise();
}
void RemoveBlockedPlayer(const std::string& userId) {
  std::erase(Session().blockedUserIds, userId);
  onTiesChanged->Raise();
}

static bool CarryOut(BuddyOp operation, const std::string& userId) {
  switch (operation) {
    // A request that the player sends is in none of these lists, so there is nothing to change and
    // no need to reload.
    case BuddyOp::SendRequest: return true;
    case BuddyOp::AcceptRequestAndAdd: return AcceptFriend(userId);
    case BuddyOp::RejectRequest:
    case BuddyOp::RemoveBilateral: return EndFriendship(userId);
    default: return false;
  }
}
bool HandleBuddyOp(BuddyOp operation, const std::string& userId) {
  const bool wasListed = CarryOut(operation, userId);
  // Raised even if nothing was listed; a reload by the caller raises it again for each list it
  // stores.
  onTiesChanged->Raise();
  return wasListed;
}

void HandleBuddyEvent(const BuddyEvent& event) {
  switch (event.type) {
    case Removed: EndFriendship(event.userId); break;
    case Blocked: AddBlockedPlayer(event.userId); break;
    case RequestReceived: AnnounceRequest(event.userId); break;
    case RequestAccepted: AddNewFriend(event); break;
    default: break;
  }
  // Listeners must cope with repeated calls: a Blocked event raises this twice, first within
  // AddBlockedPlayer, and an unknown type raises it with no change at all.
  onTiesChanged->Raise();
}

void HandlePresenceEvent(const PresenceEvent& event) {
  // Events about the player's own presence are skipped, as the lists describe other players and
  // the lookup would end in the warning below.
  if (Session().activePlayer && Session().activePlayer->userId == event.userId) return;
  if (const auto known = FindFriendData(event.userId)) {
    // Alters the shared record in place, so lists obtained earlier see it too. No tie has changed,
    // so onTiesChanged is not raised.
    known->isOnline = event.IsOnline();
  } else {
    DebugUtils::LogWarning("Received presence event for unknown user: " + event.userId);
  }
}
}  // namespace FriendsLogic
