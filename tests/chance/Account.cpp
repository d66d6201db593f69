#include "chance/Account.h"

#include <pugixml.hpp>

namespace {
pugi::xml_document Parse(const std::string& text) {
  pugi::xml_document document;
  document.load_string(text.c_str());
  return document;
}
std::string ErrorOf(const std::string& answer) {
  return Parse(answer).first_child().attribute("ERR").as_string("no answer");
}
std::string Quoted(const std::string& name, const std::string& value) { return '"' + name + "\":\"" + value + '"'; }
}  // namespace

std::string Account::Game(const std::string& operation, const std::string& parameters) {
  return device.Game(kGameServer, operation, parameters).body;
}

void Account::Open(const std::string& player, const std::string& key) {
  name = player;
  password = key;
  OpenAgain();
}
bool Account::OpenAgain() {
  if (name.empty()) return false;
  device.SignIn(name, password);
  device.token = device.Store("/auth/token", "id=").body;
  return !device.sessionId.empty();
}

std::string Account::SetUpRound(const std::string& more) {
  return ErrorOf(Game("GameSetup", Quoted("Name", "Type=1;CourseId=LARK;NumOfHoles=hole_1;MP=1;Hole=1;" + more)));
}

std::string Account::BuyOrRent(std::mt19937& chance) {
  const auto buy = [&](const std::string& id) {
    device.Store("/zazuraz/item/" + id + "/purchase", "quantity=1&isInVelmoraGame=0&returnRecommendations=0");
    return "(bought " + id + ")";
  };
  switch (chance() % 3) {
    case 0: return buy("JEX_PLUS_MEMBER-1_YEAR");
    case 1: return buy("JEX_PREMIER_MEMBER-1_YEAR");
    default:
      device.Store("/zazuraz/item/JEX_12_01_Driver/rent",
                   "duration=Day1&promoType=None&currency=Credits&returnRecommendations=0");
      device.Store("/zazuraz/items/equip", "itemType=Club&gameObjectId=JEX_12_01_Driver");
      return "(rented a driver)";
  }
}

std::string Account::PlayFirstDay() {
  const auto tournaments = Parse(server.Get(server.Http() + "/control/contests").body);
  // An earlier run of this tournament may still be on, but takes no new players.
  const char* latest = "//contest[@name='Three Days at Gullhaven' and @phase!='over' and @phase!='coming'][last()]";
  const auto days = tournaments.select_node(latest).node();
  const std::string id = days.attribute("id").value();
  Game("JoinTournament", Quoted("TournamentId", id));
  const auto taken =
      server.Post(server.Http() + "/control/result?name=" + id + "&player=" + name + "&score=0&card=36", "");
  return taken.status == 200 ? "(played the first day of a tournament)" : "(no tournament)";
}

std::vector<std::string> Account::PackWhatIsShown() {
  const auto bag = Parse(device.StoreGet("/zazuraz/items/inventory/?equipped=1&topShop=1&returnRecommended=0").body);
  std::vector<std::string> empty;
  std::string ball, clubs;
  for (const auto& slot : bag.select_nodes("//InventorySlot")) {
    const std::string kind = slot.node().child_value("SlotType");
    const std::string id = slot.node().select_node(".//GameObjectID").node().child_value();
    if (id.empty()) {
      empty.push_back(kind);
    } else {
      (kind == "Balls" ? ball : clubs) += kind == "Balls" ? id : id + ',';
    }
  }
  device.Store("/zazuraz/items/equip/?topShop=1", "ballId=" + ball + "&clubIds=" + clubs);
  return empty;
}

Account::Phases Account::PhasesOfTournaments() const {
  std::map<std::string, std::string> phases;
  const auto contests = Parse(server.Get(server.Http() + "/control/contests").body);
  for (const auto& contest : contests.select_nodes("//contest[@kind='tournament']"))
    phases[contest.node().attribute("id").value()] = contest.node().attribute("phase").value();
  return phases;
}

std::string Account::Number() {
  const auto profile =
      Parse(Game("GetProfile", Quoted("UserId", name) +
                                   R"(,"FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0")"));
  return profile.first_child().attribute("CsUserId").value();
}

bool Account::MustPlay(const std::string& tournamentId) {
  const auto info =
      Parse(device.Router("GetTournamentInfo", "tournamentId=" + tournamentId + "&csUserId=" + Number()).body);
  return info.select_node("//TournamentData/Status").node().child_value() == std::string("NeedsToPlay");
}

bool Account::IsCalledTo(const std::string& tournamentId) {
  const auto inbox = Parse(Game("GetItemInboxContent"));
  for (const auto& item : inbox.select_nodes("//ItemInboxContent/e/@gameEntityId")) {
    const auto message = Parse(Game("GetOwnedGameEntity", Quoted("GameEntityId", item.attribute().value())));
    const auto path = message.select_node("//ItemInboxMessageComponent/@LinkPath").attribute();
    if (path.value() == "tournament/" + tournamentId) return true;
  }
  return false;
}

Account::Sums Account::WhatWasDone() {
  Sums sums;
  const std::string number = Number();
  for (const char* category : {"Scoring", "Driving", "Putting", "Tournaments"}) {
    const auto figures =
        Parse(device.Router("GetPlayerStats", "csUserId=" + number + "&category=" + category + "&filter=Career").body);
    for (const auto& figure : figures.select_nodes("//StatsData")) {
      const std::string id = figure.node().child_value("Name");
      const double value = figure.node().child("Value").text().as_double();
      if (id == "SP_BirdieCount" || id == "SP_EagleCount") sums["figures under par"] += value;
      if (id.ends_with("Count") || id.ends_with("Max") || id == "SP_RoundsPlayed" || id == "SP_LongestPutt" ||
          category == std::string("Tournaments"))
        sums[id] = value;
    }
  }
  const auto achievements = Parse(Game("GetPlayerAchievementProgress"));
  for (const auto& achievement : achievements.select_nodes("//Achievements/e")) {
    const std::string id = achievement.node().attribute("Id").value();
    const double progress = achievement.node().attribute("LevelProgress").as_double();
    if (id == "BIRDIE_COUNT" || id == "EAGLE_COUNT") sums["achieved under par"] += progress;
    if (!id.starts_with("BEST_SCORE")) sums[id] = progress;  // lower is better, so this value may fall
  }
  const auto goals = Parse(Game("GetPlayerGoals"));
  for (const auto& goal : goals.select_nodes("//Goals/*/e")) {
    const std::string id = goal.node().attribute("GoalId").value(), end = goal.node().attribute("UtcActiveTo").value();
    sums["goal " + id + ' ' + end] = goal.node().attribute("Progress").as_double();
  }
  return sums;
}
