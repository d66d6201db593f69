#include <algorithm>
#include <string>

#include "common/Codes.h"
#include "common/Text.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "match/Records.h"
#include "play/SwingDevices.h"
#include "world/ClubRecords.h"
#include "world/Ties.h"

namespace localserver {

namespace {

enum List { kFriends = 0, kBlocked = 1, kRequests = 5 };
enum Reason { kNoReason, kMetInGame, kSameClub, kFriendOfFriend };

int StatusFlagsOf(const Player& player) {
  constexpr int kVisible = 1, kOnline = 2;
  return player.presence == Presence::Offline ? kVisible : kVisible | kOnline;
}

// The values that the client requests, in this order. The client calls the level experience.
std::string ValuesOf(const Player& player) {
  const auto profile = player.profile.first_child();
  std::string values = player.userId + "!#!" + player.username + "!#!" + std::to_string(StatusFlagsOf(player));
  for (const char* name : {"AverageScore", "Level", "TierName", "Region"}) {
    values += "!#!" + std::string(profile.attribute(name).value());
  }
  const char* hallOfFame = profile.attribute("HallOfFame").as_bool() ? "1" : "0";
  const char* conditions = player.presence == Presence::Busy ? "5" : "1";  // visible 1, busy 4
  return values + "!#!" + hallOfFame + "!#!" + profile.attribute("PlayerBadges").value() + "!#!" + conditions;
}

template <typename Test>
void WriteActors(const GameCall& call, pugi::xml_node response, Test isWanted) {
  auto actors = response.append_child("Actors");
  for (const Player* other : call.world.Everybody()) {
    if (other == call.player || !isWanted(*other)) continue;
    Set(actors.append_child("e"), "attValue", ValuesOf(*other));
  }
  response.append_child("Events");
}

void WriteReason(const GameCall& call, const Player& other, pugi::xml_node recommendation) {
  const auto club = ClubOf(call.world, *call.player);
  auto mutual = FriendsOf(call.world, *call.player);
  std::erase_if(mutual, [&](const Player* one) { return other.TieTo(*one) != Tie::Friend; });
  Reason reason = kNoReason;
  if (club && club == ClubOf(call.world, other)) {
    reason = kSameClub;
  } else if (HavePlayedEachOther(*call.player, other)) {
    reason = kMetInGame;
  } else if (!mutual.empty()) {
    reason = kFriendOfFriend;
  }
  Set(recommendation, "RecommendationType", static_cast<int>(reason));
  // Bots have many friends, so the recommendations name different ones.
  const auto named = static_cast<std::size_t>(other.csUserId) % std::max<std::size_t>(mutual.size(), 1);
  Set(recommendation, "MutualFriend", reason == kFriendOfFriend ? mutual[named]->username : "");
}

}  // namespace

void GetBuddyList(GameCall& call, pugi::xml_node response) {
  const int list = std::atoi(call.Parameter("Type").c_str());
  const Tie tie = list == kBlocked ? Tie::Blocked : list == kRequests ? Tie::Asks : Tie::Friend;
  int listed = 0, online = 0;
  WriteActors(call, response, [&](const Player& other) {
    if (call.player->TieTo(other) != tie) return false;
    ++listed;
    online += other.presence != Presence::Offline;
    return true;
  });
  Set(response, "NumBud", listed);
  Set(response, "NumBudOnline", online);
}

void GetSwingDeviceBuddyList(GameCall& call, pugi::xml_node response) {
  RequireDeviceSession(call, call.Parameter("SwingDeviceType"));
  const std::string device = call.Parameter("SwingDeviceType") == "1" ? "SkyTrak" : "Phigolf";
  auto buddies = response.append_child("SwingDeviceBuddyList");
  for (const Player* other : FriendsOf(call.world, *call.player)) {
    if (other->swingDevice == device) Set(buddies.append_child("e"), "attValue", other->userId);
  }
}

void SearchUser(GameCall& call, pugi::xml_node response) {
  const std::string text = LowerCase(call.Parameter("Username"));
  WriteActors(call, response, [&](const Player& other) {
    return other.TieTo(*call.player) != Tie::Blocked && LowerCase(other.username).find(text) != text.npos;
  });
}

void BuddyOp(GameCall& call, pugi::xml_node response) {
  Player& other = call.OtherPlayer("Username");
  const int change = std::atoi(call.Parameter("Type").c_str());
  if (!ChangeTie(*call.player, other, static_cast<TieChange>(change)))
    throw GameError{kUserIgnored, "the player is ignored"};
  Set(response, "Type", call.Parameter("Type"));
  Set(response, "UserIDs", other.userId);
  Set(response, "Username", other.username);
  Set(response, "Status", StatusFlagsOf(other));
}

void AddRemoveManyFriends(GameCall& call, pugi::xml_node) {
  const TieChange change = call.Parameter("Status") == "0" ? kRequest : kRemove;
  for (const std::string& id : Split(call.Parameter("UserIDs"), ';')) {
    if (Player* other = call.world.FindByName(id)) ChangeTie(*call.player, *other, change);
  }
}

// Bots come first, since they answer.
void GetFriendRecommendations(GameCall& call, pugi::xml_node response) {
  auto recommendations = response.append_child("Recommendations");
  auto strangers = call.world.Everybody();
  std::erase_if(strangers, [&](const Player* other) {
    const Tie seen = other->TieTo(*call.player);
    return other == call.player || call.player->TieTo(*other) != Tie::Stranger || seen == Tie::Blocked ||
           seen == Tie::Asks;
  });
  std::ranges::sort(strangers, {}, [](const Player* other) { return std::pair(!other->IsBot(), other->csUserId); });
  for (const Player* other : strangers) {
    auto recommendation = recommendations.append_child("e");
    WriteReason(call, *other, recommendation);
    auto player = recommendation.append_child("Player");
    const auto profile = other->profile.first_child();
    Set(player, "UserID", other->userId);
    Set(player, "Username", other->username);
    Set(player, "CsUserID", other->csUserId);
    Set(player, "AverageScore", profile.attribute("AverageScore").as_string("0"));
    Set(player, "Country", profile.attribute("Region").value());
    Set(player, "Level", profile.attribute("Level").as_int(1));
    Set(player, "Tier", profile.attribute("TierName").as_string("Hack"));
  }
}

}  // namespace localserver
