#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/data/Enumeration.h"
#include "net/api/social/BuddyOpRequest.h"
#include "social/FriendData.h"

struct ActorData;
struct BuddyEvent;
struct PresenceEvent;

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

std::shared_ptr<FriendData> FindByUserId(const std::string& userId, const Friends& friends);
std::shared_ptr<FriendData> FindFriendData(const std::string& userId);  // friends, then requests
bool IsFriend(const std::string& userId);
bool IsPendingFriend(const std::string& userId);
bool IsPlayerBlocked(const std::string& userId);
int NumFriends();
int NumPendingFriends();

Friends CreateFriendList(const std::vector<ActorData>& actors);

void AddBlockedPlayer(const std::string& userId);
void RemoveBlockedPlayer(const std::string& userId);
bool RemoveByUserId(const std::string& userId, Friends& friends);

// False: the lists don't hold what the server has just changed.
bool HandleBuddyOp(BuddyOp operation, const std::string& userId);
void HandleBuddyEvent(const BuddyEvent& event);
void HandlePresenceEvent(const PresenceEvent& event);
}  // namespace FriendsLogic
