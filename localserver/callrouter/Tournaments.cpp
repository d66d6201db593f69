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

bool IsInPhase(const pugi::xml_node& tournament, Wanted wanted, const Fields& form) {
  constexpr const char* kNames[] = {"Future", "Active", "Past"};
  const Phase phase = PhaseOf(tournament);
  const std::string status = Find(form, "status", "All");
  if (wanted == Wanted::Past) return phase == Phase::Past;
  if (wanted == Wanted::Any) return status == "All" || status == kNames[static_cast<int>(phase)];
  return phase == Phase::Active || (phase == Phase::Future && Find(form, "includeFuture", "true") == "true");
}

// "Past3Days"
bool IsInRange(const pugi::xml_node& tournament, const std::string& range) {
  constexpr std::int64_t kDay = 24 * 3'600'000;
  const auto digit = range.find_first_of("0123456789");
  if (digit == range.npos) return true;
  return tournament.child_value("EndDate") >= WriteDate(UtcMilliseconds() - std::atoi(&range[digit]) * kDay);
}

bool IsWanted(const World& world, const pugi::xml_node& tournament, const List& list, const Fields& form,
              const Player& player) {
  if (!list.kind.empty() && tournament.name() != list.kind) return false;
  if (list.wanted == Wanted::ById) return tournament.child_value("ID") == Find(form, "tournamentId");
  const auto club = tournament.child("club");
  if (club && ClubOf(world, player).attribute("id").value() != std::string_view(club.child_value())) return false;
  const bool hasEntered = bool(RowOf(tournament, player));
  const bool onlyEntered = list.wanted == Wanted::Entered || Find(form, "onlyPlayerEntered") == "true" ||
                           Find(form, "onlyEnteredTournaments") == "true";
  if (!hasEntered && (onlyEntered || tournament.child("IsPrivate").text().as_bool())) return false;
  return Find(form, "type", tournament.child_value("Type")) == tournament.child_value("Type") &&
         IsInPhase(tournament, list.wanted, form) &&
         IsInRange(tournament, Find(form, "dateRange", Find(form, "dateRangeFilter")));
}

void Write(const pugi::xml_node& tournament, const Player& player, pugi::xml_node record) {
  for (const auto child : tournament.children()) {
    if (std::isupper(static_cast<unsigned char>(child.name()[0]))) record.append_copy(child);
  }
  const EntryStatus& status = StatusOf(tournament, player);
  AddText(record, "Status", status.name);
  AddText(record, "Reason", status.reason);
  AddText(record, "IsPlayerEntered", RowOf(tournament, player) ? "true" : "false");
}

void SortByDate(std::vector<pugi::xml_node>& tournaments, const Fields& form) {
  const std::string date = Find(form, "date") + "Date";
  std::multimap<std::string, pugi::xml_node> sorted;
  for (const auto& tournament : tournaments) sorted.emplace(tournament.child_value(date.c_str()), tournament);
  tournaments.clear();
  for (const auto& [day, tournament] : sorted) tournaments.push_back(tournament);
  if (Find(form, "ascending") != "true") std::reverse(tournaments.begin(), tournaments.end());
}

void Fill(const World& world, const List& list, const Fields& form, const Player& player, pugi::xml_node result) {
  std::vector<pugi::xml_node> found;
  for (const auto tournament : world.tournaments.first_child().children()) {
    if (IsWanted(world, tournament, list, form, player)) found.push_back(tournament);
  }
  if (Has(form, "date")) SortByDate(found, form);
  const auto limit = static_cast<std::size_t>(std::max(std::atoi(Find(form, "numberOfItems", "100").c_str()), 0));
  if (found.size() > limit) found.resize(limit);
  auto parent = *list.list ? result.append_child(list.list) : result;
  for (const auto& tournament : found) Write(tournament, player, parent.append_child(list.element));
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
  for (const Rank& rank : RanksOf(call.world, FindTournament(call.world, call.Field("tournamentId")))) {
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
  const auto bracket = FindTournament(call.world, call.Field("tournamentId")).child("bracket");
  for (const auto round : bracket.children()) scores.append_copy(round);
}
