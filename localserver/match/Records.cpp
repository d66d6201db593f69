#include "match/Records.h"

#include "common/Text.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "world/Prepared.h"

namespace localserver {

namespace {

constexpr const char* kRecords = "GetMultiPlayerResults";  // the records are kept in the player's copy of this reply
constexpr const char* kLast = "Last";                      // the id of the last opponent
constexpr const char* kFigures[] = {"Wins", "Losses", "Draws"};

pugi::xml_node RecordsOf(const World& world, Player& player) {
  return ChildOrNew(Kept(world, player, kRecords), "MultiPlayerResults");
}

// Empty if the player hasn't played against anybody.
pugi::xml_node KeptRecordsOf(const Player& player) {
  const auto kept = player.replies.find(kRecords);
  return kept == player.replies.end() ? pugi::xml_node() : kept->second.first_child().child("MultiPlayerResults");
}

std::string Earlier(const char* figure) { return std::string("Earlier") + figure; }

// Clients show the results of the current month. Earlier ones are added up for the totals.
void BeginMonthIfDue(pugi::xml_node record) {
  const std::string month = WriteDate(UtcMilliseconds()).substr(0, 7);
  if (month != record.attribute("Month").as_string(month.c_str())) {
    for (const char* figure : kFigures) {
      const auto count = record.attribute(figure);
      Set(record, Earlier(figure), record.attribute(Earlier(figure).c_str()).as_int() + count.as_int());
      Set(record, figure, 0);
    }
  }
  Set(record, "Month", month);
}

pugi::xml_node FindRecord(const World& world, Player& player, const std::string& opponentId) {
  const auto record = RecordsOf(world, player).find_child_by_attribute("UserId", opponentId.c_str());
  if (record) BeginMonthIfDue(record);
  return record;
}

void Describe(const std::string& userId, pugi::xml_node record, pugi::xml_node node) {
  Set(node, "UserId", userId);
  for (const char* figure : kFigures) Set(node, figure, record.attribute(figure).as_int());
}

void Count(const World& world, Player& player, const Player& opponent, const char* figure) {
  auto record = FindRecord(world, player, opponent.userId);
  if (!record) {
    Describe(opponent.userId, {}, record = RecordsOf(world, player).append_child("e"));
    BeginMonthIfDue(record);
  }
  Set(record, figure, record.attribute(figure).as_int() + 1);
  Set(record.parent(), kLast, opponent.userId);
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

std::string LastOpponentOf(const Player& player) { return KeptRecordsOf(player).attribute(kLast).value(); }

bool HavePlayedEachOther(const Player& player, const Player& other) {
  return KeptRecordsOf(player).find_child_by_attribute("UserId", other.userId.c_str());
}

void DescribeRecords(GameCall& call, const Player& player, pugi::xml_node profile) {
  Player& subject = *call.world.FindByName(player.userId);
  pugi::xml_document sums;
  auto total = sums.append_child("e");
  for (const auto record : RecordsOf(call.world, subject)) {
    for (const char* figure : kFigures) {
      const int count = record.attribute(figure).as_int() + record.attribute(Earlier(figure).c_str()).as_int();
      Set(total, figure, total.attribute(figure).as_int() + count);
    }
  }
  Describe(player.userId, total, profile.append_child("MultiPlayerResultsPlayerTotals"));
  if (&player == call.player) return;
  Describe(player.userId, FindRecord(call.world, subject, call.player->userId),  // from the opponent's point of view
           profile.append_child("TotalHeadToHeadResults"));
}

// Lists the results against the requested players, also if there are none yet.
void GetMultiPlayerResults(GameCall& call, pugi::xml_node response) {
  response.remove_child("MultiPlayerResults");
  auto results = response.append_child("MultiPlayerResults");
  for (const std::string& userId : Split(call.Parameter("UserIds"), ';')) {
    Describe(userId, FindRecord(call.world, *call.player, userId), results.append_child("e"));
  }
}

}  // namespace localserver
