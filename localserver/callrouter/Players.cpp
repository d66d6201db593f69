/*
 * Answers the router methods that search for players, list blocked ones and describe a single one.
 * WritePlayer writes the fields that the search and the description share, and each of them adds
 * its own afterwards. The player in question comes from the csUserId of the form and may be
 * missing, which gives an empty answer and not an error.
 */
#include "callrouter/Answers.h"
#include "common/Text.h"
#include "common/Xml.h"
#include "world/ClubRecords.h"
#include "world/Prepared.h"
#include "world/Ties.h"

namespace localserver {

namespace {

// An empty filter lets everybody through. Otherwise the comparison is exact, including upper and
// lower case.
bool Matches(const std::string& wanted, const char* value) { return wanted.empty() || wanted == value; }

const char* StatusOf(const Player& player) {
  return player.presence == Presence::Offline ? "Offline" : player.presence == Presence::Busy ? "Busy" : "Online";
}

// The text must already be in lower case, as only the name is converted here. An empty text is
// part of every name, so a search without a name finds everybody unless it asks for exact matches.
bool IsNamed(const Player& player, const std::string& text, bool exactly) {
  const std::string name = LowerCase(player.username);
  return exactly ? name == text : name.find(text) != name.npos;
}

}  // namespace

void WritePlayer(const World& world, const Player& player, pugi::xml_node record) {
  const auto profile = player.profile.first_child();
  AddText(record, "UserID", player.userId);
  AddText(record, "Username", player.username);
  AddText(record, "CsUserID", std::to_string(player.csUserId));
  AddText(record, "Tier", profile.attribute("TierName").as_string("Hack"));
  AddText(record, "Level", profile.attribute("Level").as_string("1"));
  AddText(record, "AverageScore", profile.attribute("AverageScore").as_string("0"));
  AddText(record, "Country", profile.attribute("Region").value());
  // Without a club the node is null, and pugixml then gives an empty name.
  AddText(record, "CountryClubName", ClubOf(world, player).attribute("name").value());
}

void FindPlayers(RouterCall& call) {
  const std::string text = LowerCase(call.Field("username"));
  auto players = call.result.append_child("PlayerSearchDataArray");
  for (const Player* player : call.world.Everybody()) {
    const auto profile = player->profile.first_child();
    // A player has to pass all three filters.
    if (!IsNamed(*player, text, call.Field("exactMatchOnly") == "true") ||
        !Matches(call.Field("tier"), profile.attribute("TierName").value()) ||
        !Matches(call.Field("country"), profile.attribute("Region").value())) {
      continue;
    }
    auto record = players.append_child("PlayerSearchData");
    WritePlayer(call.world, *player, record);
    // The status is an attribute of the record, while WritePlayer adds child elements.
    Set(record, "Status", StatusOf(*player));
  }
}

void GetBlockedPlayers(RouterCall& call) {
  auto blocked = call.result.append_child("StringArray");
  const Player* player = call.RequestedPlayer();
  for (const Player* other : call.world.Everybody()) {
    // What counts is how the requested player sees the other one, not the reverse. For an unknown
    // player the list stays empty.
    if (player && player->TieTo(*other) == Tie::Blocked) AddText(blocked, "string", other->userId);
  }
}

void GetPlayerInfo(RouterCall& call) {
  const Player* player = call.RequestedPlayer();
  if (!player) return;
  const auto profile = player->profile.first_child();
  const auto club = ClubOf(call.world, *player);
  auto record = call.result.append_child("PlayerInfoData");
  WritePlayer(call.world, *player, record);
  // The description calls this field by another name than the lists do. Renaming works only after
  // WritePlayer has added it, and keeps its place among the fields.
  record.child("Country").set_name("Location");
  AddText(record, "Experience", profile.attribute("Experience").as_string("0"));
  AddText(record, "Reputation", profile.attribute("Reputation").as_string("0"));
  AddText(record, "NumberOfFriends", std::to_string(FriendsOf(call.world, *player).size()));
  AddText(record, "MemberSince", WriteDate(profile.attribute("MemberSince").as_llong()));
  // The id is left out for a player without a club, though the empty club name is still there.
  if (club) AddText(record, "CsClubId", club.attribute("id").value());
}

}  // namespace localserver
