#include <algorithm>
#include <map>
#include <string_view>
#include <tuple>

#include "callrouter/Answers.h"
#include "common/Definitions.h"
#include "common/Xml.h"
#include "world/ClubRecords.h"
#include "world/TournamentRanks.h"
#include "world/TournamentRecords.h"

namespace localserver {

namespace {

enum class Wanted { ById, Active, Recommended, Past, Entered, Any };

// One list in a method's reply. Some replies have several.
struct List {
  std::string_view method;
  const char *list, *element;
  std::string_view kind;  // name of the tournaments' records; empty: any
  Wanted wanted;
};

constexpr List kLists[] = {
    {"GetTournamentInfo", "", "TournamentData", "", Wanted::ById},
    {"GetTournamentCalendar", "TournamentDataExpandedArray", "TournamentDataExpanded", "TournamentData",
     Wanted::Active},
    {"GetPlayerActiveTournaments", "TournamentDataExpandedArray", "TournamentDataExpanded", "", Wanted::Entered},
    {"GetTournamentsSortedBy", "TournamentDataExpandedArray", "TournamentDataExpanded", "TournamentData", Wanted::Any},
    {"GetTournamentRecommendations", "TimelyTournaments", "TournamentDataExpanded", "TournamentData",
     Wanted::Recommended},
    {"GetTournamentRecommendations", "ReadyGoTournaments", "ReadyGoTournamentData", "ReadyGoTournamentData",
     Wanted::Recommended},
    {"GetTournamentRecommendations", "BracketTournaments", "BracketTournamentData", "BracketTournamentData",
     Wanted::Recommended},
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

// An upcoming tournament is listed only while no other one of its plan is on.
bool IsNext(const World& world, const Contest& tournament) {
  return tournament.IsComing() && std::ranges::none_of(world.contests, [&](const auto& other) {
           return other->IsOn() && !other->plan.empty() && other->plan == tournament.plan;
         });
}

bool IsInStage(const World& world, const Contest& tournament, Wanted wanted, const Fields& form) {
  constexpr const char* kNames[] = {"Future", "Active", "Past"};
  const Stage stage = StageOf(tournament);
  const std::string status = Find(form, "status", "All");
  if (wanted == Wanted::Past) return stage == Stage::Past;
  if (wanted == Wanted::Any) return status == "All" || status == kNames[static_cast<int>(stage)];
  return stage == Stage::Active || (Find(form, "includeFuture", "true") == "true" && IsNext(world, tournament));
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
  const bool isTooLate = contest.IsOn() && !contest.Now()->takesEntrants && !hasEntered;
  if (list.wanted == Wanted::Active && isTooLate) return false;
  const bool isTimely = &StatusOf(contest, player) == &kCanEnter || HasMatchWaiting(contest, player);
  if (list.wanted == Wanted::Recommended && !isTimely) return false;
  return !IsWalkIn(contest) && Find(form, "type", tournament.child_value("Type")) == tournament.child_value("Type") &&
         IsInStage(world, contest, list.wanted, form) &&
         IsInRange(contest, Find(form, "dateRange", Find(form, "dateRangeFilter")));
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

// A tournament without restrictions lists all countries.
void ListCountries(const World& world, pugi::xml_node record) {
  const auto& countries = Definitions(world.data / "media/countries.xml");
  auto eligible = record.append_child("EligibleCountries");
  for (const auto country : countries.first_child().children("country")) {
    AddText(eligible, "string", country.attribute("abbreviation").value());
  }
}

void WriteRank(const World& world, const Rank& rank, pugi::xml_node row) {
  constexpr std::size_t kMostRounds = 4;
  WritePlayer(world, *rank.player, row);
  if (!rank.tier.empty()) row.child("Tier").text().set(rank.tier.c_str());
  AddText(row, "Position", std::to_string(rank.position));
  for (std::size_t i = 0; i < std::min(rank.rounds.size(), kMostRounds); ++i) {
    AddText(row, ("Round" + std::to_string(i + 1) + "Score").c_str(), rank.rounds[i]);
  }
  AddText(row, "FinalScore", std::to_string(rank.total));
  auto payout = row.append_child("Payout");
  AddText(payout, "PrizeType", "Credits");
  AddText(payout, "Purse", std::to_string(rank.winnings));
}

// Adds what only a single tournament's reply has: the leader, the player's rank, the cut and the eligible countries.
void AddDetails(World& world, const Contest& tournament, const Player& player, pugi::xml_node record) {
  const std::string group = RankingFor(tournament, &player, "");
  const auto ranks = RanksOf(world, tournament, group);
  if (!ranks.empty() && ranks.front().position)
    WriteRank(world, ranks.front(), record.append_child("TournamentLeader"));
  const auto own = std::ranges::find(ranks, &player, &Rank::player);
  if (own != ranks.end() && own->position) WriteRank(world, *own, record.append_child("PlayerPosition"));
  const Phase* phase = tournament.Now();
  if (phase && phase->wayOn == Advancement::Best) {
    const int place = CountSurvivors(*phase, static_cast<int>(RankingForCut(tournament, group).size()));
    record.child("CutlinePosition").text().set(place);
    const auto last = std::ranges::find_if(ranks, [&](const Rank& rank) { return rank.position >= place; });
    if (last != ranks.end()) AddText(record, "CutlineScore", std::to_string(last->total));
  }
  if (!record.child("EligibleCountries")) ListCountries(world, record);
}

void Fill(World& world, const List& list, const Fields& form, const Player& player, pugi::xml_node result) {
  auto found = Tournaments(world);
  std::erase_if(found, [&](const Contest* tournament) { return !IsWanted(world, *tournament, list, form, player); });
  if (Has(form, "date")) {
    SortByDate(found, form);
  } else {  // Waiting matches come first, then tournaments open for entry, each by end; past ones by latest end.
    const int sign = list.wanted == Wanted::Past ? -1 : 1;
    std::ranges::sort(found, {}, [&](const Contest* tournament) {
      return std::tuple(!HasMatchWaiting(*tournament, player), &StatusOf(*tournament, player) != &kCanEnter,
                        sign * tournament->End(), tournament->id);
    });
  }
  constexpr int kRecommended = 3;
  const int asked = list.wanted == Wanted::Recommended ? kRecommended : std::atoi(Find(form, "numberOfItems").c_str());
  if (asked > 0 && static_cast<int>(found.size()) > asked) found.resize(static_cast<std::size_t>(asked));  // 0: all
  auto parent = *list.list ? result.append_child(list.list) : result;
  for (const Contest* tournament : found) {
    auto record = parent.append_child(list.element);
    WriteRecord(world, *tournament, player, record);
    if (list.method == "GetTournamentInfo") AddDetails(world, *tournament, player, record);
  }
}

// An empty seat counts as withdrawn once the phase has begun, and a player without a result once it is over.
void WritePair(World& world, const Contest& bracket, int phase, const Pair& pair, pugi::xml_node record) {
  constexpr const char* kGaveUp = "WD";
  const auto write = [&](const Entrant* entrant, const std::string& seat) {
    const Player* player = entrant ? world.FindByName(entrant->id) : nullptr;
    const auto now = static_cast<std::size_t>(std::clamp(bracket.phase, 0, phase));  // an earlier phase may still be on
    const Result result = entrant ? entrant->results[now] : Result();
    const bool isTooLate = bracket.phase >= phase + (entrant ? 1 : 0);
    const int id = player ? player->csUserId : isTooLate ? -1 : 0;
    AddText(record, ("CsUserId" + seat).c_str(), std::to_string(id));
    AddText(record, ("UserName" + seat).c_str(), player ? player->username : "");
    AddText(record, ("Score" + seat).c_str(), result.count ? result.card : isTooLate ? kGaveUp : "");
  };
  write(pair.first, "1");
  write(pair.second, "2");
  const Player* winner = pair.winner ? world.FindByName(pair.winner->id) : nullptr;
  AddText(record, "WinnerCsUserId", std::to_string(winner ? winner->csUserId : 0));
}

}  // namespace

void ListTournaments(RouterCall& call) {
  const Player* player = call.RequestedPlayer();
  for (const List& list : kLists) {
    if (player && list.method == call.method) Fill(call.world, list, call.form, *player, call.result);
  }
}

void GetTournamentLeaderboard(RouterCall& call) {
  auto rows = call.result.append_child("TournamentLeaderboardDataArray");
  int left = std::atoi(call.Field("numberOfItems").c_str());
  const Contest* tournament = FindTournament(call.world, call.Field("tournamentId"));
  if (!tournament) return;
  const std::string group = RankingFor(*tournament, call.RequestedPlayer(), call.Field("tier"));
  for (const Rank& rank : RanksOf(call.world, *tournament, group)) {
    if (rank.position == 0 || left-- <= 0) break;
    WriteRank(call.world, rank, rows.append_child("TournamentLeaderboardData"));
  }
}

void GetBracketTournamentScores(RouterCall& call) {
  auto scores = call.result.append_child("BracketTournamentScores");
  const Contest* bracket = FindTournament(call.world, call.Field("tournamentId"));
  for (int phase = 0, round = 0; bracket && phase < int(bracket->phases.size()); ++phase) {
    if (bracket->phases[static_cast<std::size_t>(phase)].wayOn != Advancement::Winners) continue;
    if (round > 0 && phase > bracket->phase) break;  // its players aren't known yet
    auto entry = scores.append_child("KeyValueOfintArrayOfBracketTournamentRoundScoreDataW4hT");
    AddText(entry, "Key", std::to_string(++round));
    auto pairs = entry.append_child("Value");
    int number = 0;
    for (const Pair& pair : Pairs(*bracket, phase)) {
      auto record = pairs.append_child("BracketTournamentRoundScoreData");
      AddText(record, "Number", std::to_string(++number));
      WritePair(call.world, *bracket, phase, pair, record);
    }
  }
}

}  // namespace localserver
