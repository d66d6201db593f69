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

// News of a friendship.
struct BuddyItem {
  NESTED_ENUM(Type, None, Requests)

  std::string userId, username;
  Type type = Type::None;

  explicit BuddyItem(const BuddyEvent& event);
};

// Friends, requests and blocked players of the session. Loading fills the lists, events keep them current.
namespace FriendsLogic {
using Friends = std::vector<std::shared_ptr<FriendData>>;

// Somebody is a friend, has asked to be one or is blocked, or no longer.
inline ProcessWide<Event<void()>> onTiesChanged;

std::shared_ptr<FriendData> FindByUserId(const std::string& userId, const Friends& friends);
std::shared_ptr<FriendData> FindFriendData(const std::string& userId);  // friends, then requests
bool IsFriend(const std::string& userId);
bool IsPendingFriend(const std::string& userId);
bool IsPlayerBlocked(const std::string& userId);
bool CanBecomeFriend(const std::string& userId);  // is neither yet
int NumFriends();
int NumPendingFriends();

Friends SortedByUsername(Friends friends);
Friends GetFriendsSortedByUsername();
// Those who can be played with, by name: while a swing device is in use, only those who have the same kind.
Friends GetOnlineFriends();

Friends CreateFriendList(const std::vector<ActorData>& actors);
Friends CreateFriendList(const std::vector<CCInvitee>& invitees);
Friends CreateFriends(const std::vector<PlayerSearchData>& players);
Friends CreateFriends(const std::vector<RecommendationResult>& recommendations);

bool RemoveByUserId(const std::string& userId, Friends& friends);

// Nobody is two things to the player: a block ends the friendship and takes back the request for one.
void AddBlockedPlayer(const std::string& userId);
void RemoveBlockedPlayer(const std::string& userId);

// False: the lists don't hold what the server has just changed.
bool HandleBuddyOp(BuddyOp operation, const std::string& userId);
void HandleBuddyEvent(const BuddyEvent& event);
void HandlePresenceEvent(const PresenceEvent& event);

// Hand an invitation to another app.
void ShareWithFriends();
void ShareWithFriendsCountryClub();
}  // namespace FriendsLogic
