#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/data/Enumeration.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"
#include "net/api/social/BuddyOpRequest.h"
#include "social/FriendData.h"

struct ActorData;
struct BuddyEvent;
struct CCInvitee;
struct PlayerSearchData;
struct PresenceEvent;
struct RecommendationResult;

// An event about a friend or a request.
struct BuddyItem {
  NESTED_ENUM(Type, None, Requests)

  std::string userId, username;
  Type type = Type::None;

  explicit BuddyItem(const BuddyEvent& event);
};

// Friends, requests and blocked players of the session. Loading fills the lists, events keep them current.
namespace FriendsLogic {
using Friends = std::vector<std::shared_ptr<FriendData>>;

// Raised when a friendship, a friend request or a block begins or ends.
inline ProcessWide<Event<void()>> onTiesChanged;

std::shared_ptr<FriendData> FindByUserId(const std::string& userId, const Friends& friends);
std::shared_ptr<FriendData> FindFriendData(const std::string& userId);  // friends, then requests
bool IsFriend(const std::string& userId);
bool IsPendingFriend(const std::string& userId);
bool IsPlayerBlocked(const std::string& userId);
bool CanBecomeFriend(const std::string& userId);  // neither a friend nor blocked
int NumFriends();
int NumPendingFriends();

Friends SortedByUsername(Friends friends);
Friends GetFriendsSortedByUsername();
// Online friends, sorted by name. While a swing device is in use, only friends with the same type of device.
Friends GetOnlineFriends();

Friends CreateFriendList(const std::vector<ActorData>& actors);
Friends CreateFriendList(const std::vector<CCInvitee>& invitees);
Friends CreateFriends(const std::vector<PlayerSearchData>& players);
Friends CreateFriends(const std::vector<RecommendationResult>& recommendations);

bool RemoveByUserId(const std::string& userId, Friends& friends);

// Blocking a player also ends the friendship and removes a friend request.
void AddBlockedPlayer(const std::string& userId);
void RemoveBlockedPlayer(const std::string& userId);

// Returns false if the session's lists must be reloaded.
bool HandleBuddyOp(BuddyOp operation, const std::string& userId);
void HandleBuddyEvent(const BuddyEvent& event);
void HandlePresenceEvent(const PresenceEvent& event);
}  // namespace FriendsLogic
