#include "callrouter/Players.h"

#include "ClubRecords.h"
#include "Prepared.h"
#include "Text.h"
#include "Xml.h"

namespace {

bool Matches(const std::string& wanted, const char* value) { return wanted.empty() || wanted == value; }

bool IsNamed(const Player& player, const std::string& text, bool exactly) {
  const std::string name = LowerCase(player.username);
  return exactly ? name == text : name.find(text) != name.npos;
}

void FindPlayers(const World& world, const Fields& form, pugi::xml_node result) {
  const std::string text = LowerCase(Find(form, "username"));
  auto players = result.append_child("PlayerSearchDataArray");
  for (const Player* player : world.Everybody()) {
    const auto profile = player->profile.first_child();
    if (!IsNamed(*player, text, Find(form, "exactMatchOnly") == "true") ||
        !Matches(Find(form, "tier"), profile.attribute("TierName").value()) ||
        !Matches(Find(form, "country"), profile.attribute("Region").value())) {
      continue;
    }
    WritePlayer(world, *player, players.append_child("PlayerSearchData"));
  }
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
  AddText(record, "CountryClubName", ClubOf(world, player).attribute("name").value());
}

void WritePlayerInfo(const World& world, const Player& player, pugi::xml_node record) {
  const auto profile = player.profile.first_child();
  const auto club = ClubOf(world, player);
  WritePlayer(world, player, record);
  record.child("Country").set_name("Location");
  AddText(record, "Experience", profile.attribute("Experience").as_string("0"));
  AddText(record, "Reputation", profile.attribute("Reputation").as_string("0"));
  AddText(record, "NumberOfFriends", profile.attribute("NumFriends").as_string("0"));
  AddText(record, "MemberSince", WriteDate(profile.attribute("MemberSince").as_llong()));
  if (club) AddText(record, "CsClubId", club.attribute("id").value());
}

bool FillPlayers(World& world, const std::string& method, const Fields& form, pugi::xml_node result) {
  if (method == "FindPlayers") {
    FindPlayers(world, form, result);
    return true;
  }
  if (method != "GetBlockedPlayers") return false;
  auto blocked = result.append_child("StringArray");
  const Player* player = world.FindByNumber(Find(form, "csUserId"));
  for (const Player* other : world.Everybody()) {
    if (player && player->TieTo(*other) == Tie::Blocked) AddText(blocked, "string", other->userId);
  }
  return true;
}
