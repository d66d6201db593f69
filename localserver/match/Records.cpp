#include "match/Records.h"

#include "common/Text.h"
#include "common/Xml.h"
#include "game/Answers.h"

namespace {

constexpr const char* kRecords = "GetMultiPlayerResults";  // the player's own copy of this reply keeps them
constexpr const char* kFigures[] = {"Wins", "Losses", "Draws"};

pugi::xml_node RecordsOf(const World& world, Player& player) {
  return ChildOrNew(Kept(world, player, kRecords), "MultiPlayerResults");
}

pugi::xml_node FindRecord(const World& world, Player& player, const std::string& opponentId) {
  return RecordsOf(world, player).find_child_by_attribute("UserId", opponentId.c_str());
}

void Describe(const std::string& userId, pugi::xml_node record, pugi::xml_node node) {
  Set(node, "UserId", userId);
  for (const char* figure : kFigures) Set(node, figure, record.attribute(figure).as_int());
}

void Count(const World& world, Player& player, const Player& opponent, const char* figure) {
  auto record = FindRecord(world, player, opponent.userId);
  if (!record) Describe(opponent.userId, {}, record = RecordsOf(world, player).append_child("e"));
  Set(record, figure, record.attribute(figure).as_int() + 1);
}

}  // namespace

void NoteResult(const World& world, const Match& match, const std::vector<int>& winners) {
  if (match.seats.size() != 2 || winners.empty()) return;
  for (const Seat& seat : match.seats) {
    const Seat& other = match.seats[&seat == &match.seats[0] ? 1 : 0];
    const char* figure = winners.size() > 1 ? "Draws" : winners[0] == seat.side ? "Wins" : "Losses";
    Count(world, *seat.player, *other.player, figure);
  }
}

void DescribeRecords(GameCall& call, const Player& player, pugi::xml_node profile) {
  Player& subject = *call.world.FindByName(player.userId);
  pugi::xml_document sums;
  auto total = sums.append_child("e");
  for (const auto record : RecordsOf(call.world, subject)) {
    for (const char* figure : kFigures) {
      Set(total, figure, total.attribute(figure).as_int() + record.attribute(figure).as_int());
    }
  }
  Describe(player.userId, total, profile.append_child("MultiPlayerResultsPlayerTotals"));
  if (&player == call.player) return;
  Describe(player.userId, FindRecord(call.world, subject, call.player->userId),  // as the opponent sees it
           profile.append_child("TotalHeadToHeadResults"));
}

// Against those who are asked about, also where nothing was played yet.
void GetMultiPlayerResults(GameCall& call, pugi::xml_node response) {
  response.remove_child("MultiPlayerResults");
  auto results = response.append_child("MultiPlayerResults");
  for (const std::string& userId : Split(call.Parameter("UserIds"), ';')) {
    Describe(userId, FindRecord(call.world, *call.player, userId), results.append_child("e"));
  }
}
