#include <algorithm>
#include <map>
#include <string_view>

#include "callrouter/Answers.h"
#include "common/Xml.h"
#include "world/ClubRecords.h"
#include "world/Prepared.h"
#include "world/TournamentRecords.h"

namespace {

enum class Wanted { ById, Active, Past, Entered, Any };

// A list of a method's reply. Some have several.
struct List {
  std::string_view method;
  const char *list, *element;
  std::string_view kind;  // the records that it draws from
  Wanted wanted;
};

constexpr List kLists[] = {
    {"GetTournamentInfo", "", "TournamentData", "", Wanted::ById},
    {"GetTournamentCalendar", "TournamentDataExpandedArray", "TournamentDataExpanded", "TournamentData",
     Wanted::Active},
    {"GetPlayerActiveTournaments", "TournamentDataExpandedArray", "TournamentDataExpanded", "TournamentData",
     Wanted::Entered},
    {"GetTournamentsSortedBy", "TournamentDataExpandedArray", "TournamentDataExpanded", "TournamentData", Wanted::Any},
    {"GetTournamentRecommendations", "TimelyTournaments", "TournamentDataExpanded", "TournamentData", Wanted::Active},
    {"GetTournamentRecommendations", "ReadyGoTournaments", "ReadyGoTournamentData", "ReadyGoTournamentData",
     Wanted::Active},
    {"GetTournamentRecommendations", "BracketTournaments", "BracketTournamentData", "BracketTournamentData",
     Wanted::Active},
    {"GetReadyGoTournament", "ReadyGoTournamentDataArray", "ReadyGoTournamentData", "ReadyGoTournamentData",
     Wanted::ById},
    {"GetActiveReadyGoTournaments", "ReadyGoTournamentDataArray", "ReadyGoTournamentData", "ReadyGoTournamentData",
     Wanted::Active},
    {"GetPastReadyGoTournaments", "ReadyGoTournamentDataArray", "ReadyGoTournamentData", "ReadyGoTournamentData",
     Wanted::Past},
    {"GetBracketTournament", "BracketTournamentDatas", "BracketTournamentData", "BracketTournamentData", Wanted::ById},
    {"GetActiveBracketTournaments", "BracketTournamentDatas", "BracketTournamentData", "BracketTournamentData",
     Wanted::Active},
    {"GetPastBracketTournaments", "BracketTournamentDatas", "BracketTournamentData", "BracketTournamentData",
     Wanted::Past},
    {"GetActiveCountryClubTournaments", "CountryClubTournamentDataArray", "CountryClubTournamentData",
     "CountryClubTournamentData", Wanted::Active},
    {"GetPastCountryClubTournaments", "CountryClubTournamentDataArray", "CountryClubTournamentData",
     "CountryClubTournamentData", Wanted::Past},
};

bool IsInStage(const Contest& tournament, Wanted wanted, const Fields& form) {
  constexpr const char* kNames[] = {"Future", "Active", "Past"};
  const Stage stage = StageOf(tournament);
  const std::string status = Find(form, "status", "All");
  if (wanted == Wanted::Past) return stage == Stage::Past;
  if (wanted == Wanted::Any) return status == "All" || status == kNames[static_cast<int>(stage)];
  return stage == Stage::Active || (stage == Stage::Future && Find(form, "includeFuture", "true") == "true");
}

// "Past3Days"
bool IsInRange(const Contest& tournament, const std::string& range) {
  constexpr std::int64_t kDay = 24 * 3'600'000;
  const auto digit = range.find_first_of("0123456789");
  if (digit == range.npos) return true;
  return tournament.End() >= UtcMilliseconds() - std::atoi(&range[digit]) * kDay;
}

bool IsWanted(const World& world, const Contest& contest, const List& list, const Fields& form, const Player& player) {
  const auto tournament = RecordOf(contest);
  if (!list.kind.empty() && tournament.name() != list.kind) return false;
  if (list.wanted == Wanted::ById) return contest.id == Find(form, "tournamentId");
  const auto club = tournament.child("club");
  if (club && ClubOf(world, player).attribute("id").value() != std::string_view(club.child_value())) return false;
  const bool hasEntered = contest.Find(player.userId) != nullptr;
  const bool onlyEntered = list.wanted == Wanted::Entered || Find(form, "onlyPlayerEntered") == "true" ||
                           Find(form, "onlyEnteredTournaments") == "true";
  if (!hasEntered && (onlyEntered || tournament.child("IsPrivate").text().as_bool())) return false;
  return Find(form, "type", tournament.child_value("Type")) == tournament.child_value("Type") &&
         IsInStage(contest, list.wanted, form) &&
         IsInRange(contest, Find(form, "dateRange", Find(form, "dateRangeFilter")));
}

void Write(const Contest& tournament, const Player& player, pugi::xml_node record) {
  for (const auto child : RecordOf(tournament).children()) {
    if (std::isupper(static_cast<unsigned char>(child.name()[0]))) record.append_copy(child);
  }
  const EntryStatus& status = StatusOf(tournament, player);
  AddText(record, "Status", status.name);
  AddText(record, "Reason", status.reason);
  AddText(record, "IsPlayerEntered", tournament.Find(player.userId) ? "true" : "false");
}

void SortByDate(std::vector<const Contest*>& tournaments, const Fields& form) {
  const std::string date = Find(form, "date") + "Date";
  std::multimap<std::string, const Contest*> sorted;
  for (const Contest* tournament : tournaments)
    sorted.emplace(RecordOf(*tournament).child_value(date.c_str()), tournament);
  tournaments.clear();
  for (const auto& [day, tournament] : sorted) tournaments.push_back(tournament);
  if (Find(form, "ascending") != "true") std::reverse(tournaments.begin(), tournaments.end());
}

void Fill(const World& world, const List& list, const Fields& form, const Player& player, pugi::xml_node result) {
  auto found = Tournaments(world);
  std::erase_if(found, [&](const Contest* tournament) { return !IsWanted(world, *tournament, list, form, player); });
  if (Has(form, "date")) SortByDate(found, form);
  const auto limit = static_cast<std::size_t>(std::max(std::atoi(Find(form, "numberOfItems", "100").c_str()), 0));
  if (found.size() > limit) found.resize(limit);
  auto parent = *list.list ? result.append_child(list.list) : result;
  for (const Contest* tournament : found) Write(*tournament, player, parent.append_child(list.element));
}

void WritePair(World& world, const Pair& pair, int phase, int number, pugi::xml_node pairs) {
  auto record = pairs.append_child("BracketTournamentRoundScoreData");
  AddText(record, "Number", std::to_string(number));
  const auto write = [&](const Entrant* entrant, const std::string& seat) {
    const Player* player = entrant ? world.FindByName(entrant->id) : nullptr;
    const Result result = entrant ? entrant->results[static_cast<std::size_t>(phase)] : Result();
    AddText(record, ("CsUserId" + seat).c_str(), std::to_string(player ? player->csUserId : 0));
    AddText(record, ("UserName" + seat).c_str(), player ? player->username : "");
    AddText(record, ("Score" + seat).c_str(), result.count ? result.card : "");
  };
  write(pair.first, "1");
  write(pair.second, "2");
  const Player* winner = pair.winner ? world.FindByName(pair.winner->id) : nullptr;
  AddText(record, "WinnerCsUserId", std::to_string(winner ? winner->csUserId : 0));
}

}  // namespace

void ListTournaments(RouterCall& call) {
  const Player* player = call.PlayerAsked();
  for (const List& list : kLists) {
    if (player && list.method == call.method) Fill(call.world, list, call.form, *player, call.result);
  }
}

void GetTournamentLeaderboard(RouterCall& call) {
  auto rows = call.result.append_child("TournamentLeaderboardDataArray");
  int left = std::atoi(call.Field("numberOfItems").c_str());
  const Contest* tournament = FindTournament(call.world, call.Field("tournamentId"));
  for (const Rank& rank : tournament ? RanksOf(call.world, *tournament) : std::vector<Rank>()) {
    if (rank.position == 0 || left-- <= 0) break;
    auto row = rows.append_child("TournamentLeaderboardData");
    WritePlayer(call.world, *rank.player, row);
    AddText(row, "Position", std::to_string(rank.position));
    AddText(row, "Round1Score", rank.strokes);
    AddText(row, "FinalScore", rank.score);
    auto payout = row.append_child("Payout");
    AddText(payout, "PrizeType", "Credits");
    AddText(payout, "Purse", std::to_string(rank.winnings));
  }
}

void GetBracketTournamentScores(RouterCall& call) {
  auto scores = call.result.append_child("BracketTournamentScores");
  const Contest* bracket = FindTournament(call.world, call.Field("tournamentId"));
  for (int phase = 0, round = 0; bracket && phase <= bracket->phase && phase < int(bracket->phases.size()); ++phase) {
    if (bracket->phases[static_cast<std::size_t>(phase)].wayOn != WayOn::Winners) continue;
    auto entry = scores.append_child("KeyValueOfintArrayOfBracketTournamentRoundScoreDataW4hT");
    AddText(entry, "Key", std::to_string(++round));
    auto pairs = entry.append_child("Value");
    int number = 0;
    for (const Pair& pair : Pairs(*bracket, phase)) WritePair(call.world, pair, phase, ++number, pairs);
  }
}
