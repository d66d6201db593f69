#include "social/FriendsLogic.h"

#include "core/logging/DebugUtils.h"
#include "net/events/SocialEvents.h"
#include "net/records/ActorData.h"
#include "net/transport/ClientSession.h"
#include "player/Player.h"

enum BuddyEventType { Blocked = 1, RequestReceived = 4, Removed = 8 };

BuddyItem::BuddyItem(const BuddyEvent& event)
    : userId(event.userId),
      username(event.username),
      type(event.type == RequestReceived ? Type::Requests : Type::None) {}

namespace FriendsLogic {
static ClientSession& Session() { return ClientSession::Instance(); }

static auto Find(const std::string& userId, const Friends& friends) {
  return std::find_if(friends.begin(), friends.end(), [&](const auto& one) { return one->userId == userId; });
}
std::shared_ptr<FriendData> FindByUserId(const std::string& userId, const Friends& friends) {
  const auto found = Find(userId, friends);
  return found == friends.end() ? nullptr : *found;
}
std::shared_ptr<FriendData> FindFriendData(const std::string& userId) {
  const auto found = FindByUserId(userId, Session().friends);
  return found ? found : FindByUserId(userId, Session().pendingFriends);
}
bool IsFriend(const std::string& userId) { return FindByUserId(userId, Session().friends) != nullptr; }
bool IsPendingFriend(const std::string& userId) { return FindByUserId(userId, Session().pendingFriends) != nullptr; }
int NumFriends() { return int(Session().friends.size()); }
int NumPendingFriends() { return int(Session().pendingFriends.size() + Session().pendingFriendUserIds.size()); }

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
Friends CreateFriendList(const std::vector<ActorData>& actors) {
  Friends made;
  std::ranges::transform(actors, std::back_inserter(made), CreateFriend);
  return made;
}

static bool Contains(const std::vector<std::string>& ids, const std::string& userId) {
  return std::find(ids.begin(), ids.end(), userId) != ids.end();
}
bool IsPlayerBlocked(const std::string& userId) { return Contains(Session().blockedUserIds, userId); }
void AddBlockedPlayer(const std::string& userId) {
  if (!IsPlayerBlocked(userId)) Session().blockedUserIds.push_back(userId);
}
void RemoveBlockedPlayer(const std::string& userId) { std::erase(Session().blockedUserIds, userId); }

bool RemoveByUserId(const std::string& userId, Friends& friends) {
  const auto found = Find(userId, friends);
  if (found == friends.end()) return false;
  friends.erase(found);
  return true;
}

static bool AcceptFriend(const std::string& userId) {
  const auto request = FindByUserId(userId, Session().pendingFriends);
  if (!request || IsFriend(userId)) return false;
  Session().friends.push_back(request);
  return RemoveByUserId(userId, Session().pendingFriends);
}
bool HandleBuddyOp(BuddyOp operation, const std::string& userId) {
  switch (operation) {
    case BuddyOp::SendRequest: return true;
    case BuddyOp::AcceptRequestAndAdd: return AcceptFriend(userId);
    case BuddyOp::RejectRequest: return RemoveByUserId(userId, Session().pendingFriends);
    case BuddyOp::RemoveBilateral: return RemoveByUserId(userId, Session().friends);
    default: return false;
  }
}

void HandleBuddyEvent(const BuddyEvent& event) {
  auto& announced = Session().pendingFriendUserIds;
  switch (event.type) {
    case Removed:
      if (!RemoveByUserId(event.userId, Session().friends) && !RemoveByUserId(event.userId, Session().pendingFriends)) {
        std::erase(announced, event.userId);
      }
      break;
    case Blocked:
      RemoveByUserId(event.userId, Session().friends);
      AddBlockedPlayer(event.userId);
      break;
    case RequestReceived:
      if (!IsPendingFriend(event.userId) && !Contains(announced, event.userId)) announced.push_back(event.userId);
      break;
    default: break;
  }
}

void HandlePresenceEvent(const PresenceEvent& event) {
  if (Session().activePlayer && Session().activePlayer->userId == event.userId) return;
  if (const auto known = FindFriendData(event.userId)) {
    known->isOnline = event.IsOnline();
  } else {
    DebugUtils::LogWarning("Received presence event for unknown user: " + event.userId);
  }
}
}  // namespace FriendsLogic
