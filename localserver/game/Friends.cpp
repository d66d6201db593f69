#include <algorithm>
#include <string>

#include "common/Text.h"
#include "common/Xml.h"
#include "game/Answers.h"

namespace {

constexpr int kUserIgnored = 141;
constexpr int kVisibleAndOnline = 3;

// What the client asks for in a list, and does to a tie.
enum List { kFriends = 0, kBlocked = 1, kRequests = 5 };
enum FriendOperation { kBlock = 1, kUnblock = 3, kRequest = 4, kAccept = 6, kReject = 7, kRemove = 8 };

// The values that the client asks for, in its order.
std::string ValuesOf(const Player& player) {
  const auto profile = player.profile.first_child();
  std::string values = player.userId + "!#!" + player.username + "!#!" + std::to_string(kVisibleAndOnline);
  for (const char* name : {"AverageScore", "Experience", "TierName", "Region"}) {
    values += "!#!" + std::string(profile.attribute(name).value());
  }
  return values + "!#!0!#!!#!1";
}

template <typename Test>
int WriteActors(const GameCall& call, pugi::xml_node response, Test isWanted) {
  auto actors = response.append_child("Actors");
  int count = 0;
  for (const Player* other : call.world.Everybody()) {
    if (other == call.player || !isWanted(*other)) continue;
    Set(actors.append_child("e"), "attValue", ValuesOf(*other));
    ++count;
  }
  response.append_child("Events");
  return count;
}

void TellOfTie(Player& player, const Player& other, FriendOperation operation) {
  player.events.push_back("<e Code=\"13\" Type=\"" + std::to_string(operation) + "\" UserID=\"" + other.userId +
                          "\" Username=\"" + other.username + "\"/>");
}

void Part(Player& player, Player& other) {
  player.ties[&other] = Tie::Stranger;
  other.ties[&player] = Tie::Stranger;
  TellOfTie(other, player, kRemove);
}

// Company has nobody who could answer, and agrees at once.
void AskToBeFriends(Player& player, Player& other) {
  if (other.TieTo(player) == Tie::Blocked) throw GameError{kUserIgnored, "the player is ignored"};
  if (other.IsCompany() || player.TieTo(other) == Tie::Asks) {
    player.ties[&other] = Tie::Friend;
    other.ties[&player] = Tie::Friend;
  } else if (other.TieTo(player) != Tie::Friend) {
    other.ties[&player] = Tie::Asks;
    TellOfTie(other, player, kRequest);
  }
}

void ChangeTie(Player& player, Player& other, int operation) {
  switch (operation) {
    case kBlock: return Block(player, other);
    case kUnblock: player.ties[&other] = Tie::Stranger; return;
    case kAccept:
      if (player.TieTo(other) != Tie::Asks) return;
      [[fallthrough]];
    case kRequest: return AskToBeFriends(player, other);
    case kReject:
    case kRemove: return Part(player, other);
  }
}

}  // namespace

void Block(Player& player, Player& other) {
  Part(player, other);
  player.ties[&other] = Tie::Blocked;
}

void GetBuddyList(GameCall& call, pugi::xml_node response) {
  const int list = std::atoi(call.Parameter("Type").c_str());
  const Tie tie = list == kBlocked ? Tie::Blocked : list == kRequests ? Tie::Asks : Tie::Friend;
  const int count = WriteActors(call, response, [&](const Player& other) { return call.player->TieTo(other) == tie; });
  Set(response, "NumBud", count);
  Set(response, "NumBudOnline", count);
}

void SearchUser(GameCall& call, pugi::xml_node response) {
  const std::string text = LowerCase(call.Parameter("Username"));
  WriteActors(call, response, [&](const Player& other) {
    return other.TieTo(*call.player) != Tie::Blocked && LowerCase(other.username).find(text) != text.npos;
  });
}

void BuddyOp(GameCall& call, pugi::xml_node response) {
  Player& other = call.OtherPlayer("Username");
  ChangeTie(*call.player, other, std::atoi(call.Parameter("Type").c_str()));
  Set(response, "Type", call.Parameter("Type"));
  Set(response, "UserIDs", other.userId);
  Set(response, "Username", other.username);
  Set(response, "Status", kVisibleAndOnline);
}

void AddRemoveManyFriends(GameCall& call, pugi::xml_node) {
  const int operation = call.Parameter("Status") == "0" ? kRequest : kRemove;
  for (const std::string& id : Split(call.Parameter("UserIDs"), ';')) {
    if (Player* other = call.world.FindByName(id)) ChangeTie(*call.player, *other, operation);
  }
}

void GetFriendRecommendations(GameCall& call, pugi::xml_node response) {
  constexpr int kFriendOfFriend = 3;
  auto recommendations = response.append_child("Recommendations");
  const auto everybody = call.world.Everybody();
  const auto friendOfMine = std::find_if(everybody.begin(), everybody.end(), [&](const Player* other) {
    return other != call.player && call.player->TieTo(*other) == Tie::Friend;
  });
  for (const Player* other : everybody) {
    if (other == call.player || call.player->TieTo(*other) != Tie::Stranger) continue;
    auto recommendation = recommendations.append_child("e");
    Set(recommendation, "RecommendationType", friendOfMine == everybody.end() ? 0 : kFriendOfFriend);
    Set(recommendation, "MutualFriend", friendOfMine == everybody.end() ? "" : (*friendOfMine)->username);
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
