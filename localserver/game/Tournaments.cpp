#include <algorithm>
#include <sstream>
#include <string>

#include "common/Codes.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "play/Career.h"
#include "play/SwingDevices.h"
#include "world/ClubRecords.h"
#include "world/Prepared.h"
#include "world/TournamentRanks.h"
#include "world/TournamentRecords.h"

namespace localserver {

namespace {

constexpr int kPageSize = 25;
constexpr const char* kCurrency = "C";  // suffix of a fee

const Contest& NamedTournament(const GameCall& call) {
  const Contest* tournament = FindTournament(call.world, call.Parameter("TournamentId"));
  if (!tournament) throw GameError{kNotFound, "no tournament " + call.Parameter("TournamentId")};
  return *tournament;
}

int CountRounds(const Contest& tournament) { return RecordOf(tournament).child("NumberOfRounds").text().as_int(); }

int TypeOf(const pugi::xml_node& tournament) {
  return tournament.child_value("Type") == std::string("SkillChallenge") ? 2 : 1;
}

std::string FeeText(const pugi::xml_node& tournament, const char* name) {
  const std::string fee = tournament.child(name).text().as_string("0");
  return fee == "0" ? "Free" : fee + kCurrency;
}

// "12.5%"
std::string PercentText(double percent) {
  std::ostringstream text;
  text.precision(12);  // the client computes amounts from it
  text << percent << '%';
  return text.str();
}

// Each way of grouping divides the tournaments into two lists.
const char* ListOf(const pugi::xml_node& tournament, int group) {
  constexpr int kByFee = 2, kByPrize = 3;
  if (group == kByFee) return tournament.child("EntryFee").text().as_int() ? "Premium" : "Free";
  if (group == kByPrize) {
    return tournament.child_value("PayoutType") == std::string("Sweepstakes") ? "Sweepstakes" : "Leaderboard";
  }
  return TypeOf(tournament) == 1 ? "StrokePlay" : "SkillChallenge";
}

void WriteRound(const Contest& tournament, const pugi::xml_node& round, pugi::xml_node target) {
  Set(target, "RoundNum", round.child("Number").text().as_int());
  Set(target, "RoundStart", ReadDate(round.child_value("StartDate")));
  Set(target, "RoundEnd", ReadDate(round.child_value("EndDate")));
  Set(target, "PlayType", PlayTypeOf(round));
  Set(target, "NumOfHoles", round.child_value("CourseMode") == std::string("Full") ? "18" : "9");
  Set(target, "IsActiveRound",
      tournament.IsOn() &&
          round.child_value("Number") == std::string(round.parent().parent().child_value("CurrentRound")));
  Set(target, "Wind", round.child_value("WindSpeed"));
  Set(target, "GreenSpeed", round.child_value("GreenSpeed"));
  Set(target, "CourseId", round.child("Course").child_value("Code"));
  Set(target, "CourseName", round.child("Course").child_value("Name"));
}

void WriteRank(const Rank& rank, pugi::xml_node row) {
  const auto profile = rank.player->profile.first_child();
  Set(row, "Pos", rank.position);
  Set(row, "UserId", rank.player->userId);
  Set(row, "Username", rank.player->username);
  Set(row, "Country", profile.attribute("Region").value());
  Set(row, "TotalScore", rank.total);
  auto rounds = row.append_child("RoundScores");
  for (const std::string& round : rank.rounds) Set(rounds.append_child("e"), "attValue", round);
}

void WritePagedRank(const Rank& rank, pugi::xml_node row) {
  WriteRank(rank, row);
  Set(row, "Pos", rank.position - 1);  // counts from 0 here
  Set(row, "Level", rank.player->profile.first_child().attribute("Level").as_int(1));
  Set(row, "Winnings", rank.winnings);
}

// Players with a score, of one tier if tiers are ranked separately.
std::vector<Rank> RankedOf(const GameCall& call, const std::string& group) {
  auto ranks = RanksOf(call.world, NamedTournament(call), group);
  std::erase_if(ranks, [](const Rank& rank) { return rank.position == 0; });
  return ranks;
}

void WritePage(const GameCall& call, const std::string& group, const std::vector<Rank>& ranks, std::size_t page,
               pugi::xml_node response) {
  auto board = response.append_child("Leaderboard");
  Set(board, "TierCode", group.empty() ? "Default" : group);
  Set(board, "TierName", group);
  Set(board, "RoundCount", CountRounds(NamedTournament(call)));
  Set(board, "TotalSize", static_cast<int>(ranks.size()));
  Set(board, "PageNumber", static_cast<int>(page));
  Set(board, "PageSize", kPageSize);
  auto rows = board.append_child("Leaderboard");
  for (std::size_t i = 0; i < ranks.size(); ++i) {
    if (ranks[i].player == call.player) WritePagedRank(ranks[i], board.append_child("User"));
    if (i / kPageSize == page) WritePagedRank(ranks[i], rows.append_child("e"));
  }
}

}  // namespace

void GetTournamentList(GameCall& call, pugi::xml_node response) {
  const int group = std::atoi(call.Parameter("Group").c_str());
  constexpr int kByType = 1, kByGroup = 2, kByClub = 3;
  const int filter = std::atoi(call.Parameter("FilterType").c_str());
  const std::string wanted = call.Parameter("FilterValue");
  const auto fits = [&](const pugi::xml_node& tournament) {
    if (filter == kByType)
      return wanted == std::to_string(TypeOf(tournament)) || wanted == tournament.child_value("Type");
    if (filter == kByGroup) return wanted == tournament.child_value("TourneyGroup");
    return filter == kByClub ? wanted == tournament.child_value("club") : !tournament.child("club");
  };
  auto lists = response.append_child("Tournaments");
  for (const Contest* contest : Tournaments(call.world)) {
    const auto tournament = RecordOf(*contest);
    const bool isDated = !contest->places && contest->IsOn() && !IsWalkIn(*contest);
    if (!isDated || tournament.child("IsPrivate").text().as_bool() || !fits(tournament)) continue;
    const char* name = ListOf(tournament, group);
    auto list = lists.child(name) ? lists.child(name) : lists.append_child(name);
    const Entrant* self = contest->Find(call.player->userId);
    auto entry = list.append_child("e");
    Set(entry, "Id", tournament.child_value("ID"));
    Set(entry, "Name", tournament.child_value("Name"));
    Set(entry, "TournamentType", TypeOf(tournament));
    Set(entry, "HasEntered", self != nullptr);
    Set(entry, "HasPlayed", self && StandingOf(*contest, self->id)->place > 0);
    Set(entry, "HasForfeited", false);
  }
}

void GetTournamentDetailsExt(GameCall& call, pugi::xml_node response) {
  const Contest& contest = NamedTournament(call);
  const auto tournament = RecordOf(contest);
  const EntryStatus& status = StatusOf(contest, *call.player);
  const auto ranks = RanksOf(call.world, contest);
  const int credits = call.player->profile.first_child().attribute("Credits").as_int();
  auto details = response.append_child("Tournament");
  Set(details, "Id", tournament.child_value("ID"));
  Set(details, "Name", tournament.child_value("Name"));
  Set(details, "Intro", tournament.child_value("Description"));
  Set(details, "ServerTimestamp", UtcMilliseconds());
  Set(details, "TournamentStart", ReadDate(tournament.child_value("StartDate")));
  Set(details, "TournamentEnd", ReadDate(tournament.child_value("EndDate")));
  Set(details, "EntryFee", FeeText(tournament, "EntryFee"));
  Set(details, "GreenFee", FeeText(tournament, "GreenFee"));
  Set(details, "Purse", tournament.child("TotalPurse").child_value("Purse"));
  Set(details, "SlotsBusy", static_cast<int>(ranks.size()));
  Set(details, "SlotsMax", contest.places ? contest.places : std::max(200, static_cast<int>(ranks.size())));
  Set(details, "ScoresPosted",
      static_cast<int>(std::count_if(ranks.begin(), ranks.end(), [](const Rank& rank) { return rank.position > 0; })));
  Set(details, "TierName", tournament.child("MinTier").text().as_string("Hack"));
  Set(details, "Credits", credits);
  Set(details, "CreditsAfter", credits - tournament.child("EntryFee").text().as_int());
  Set(details, "ShortStatus", status.number);
  Set(details, "Status", status.reasonNumber);
  constexpr int kBracket = 10;
  const bool isBracket = tournament.child_value("PayoutType") == std::string("Bracket");
  Set(details, "TournamentType", isBracket ? kBracket : TypeOf(tournament));
  const double purse = tournament.child("TotalPurse").child("Purse").text().as_double();
  auto payouts = details.append_child("PayoutTable");
  for (const Prize& prize : contest.prizes) {
    if (prize.type != "AddCredits" || purse <= 0) continue;
    auto payout = payouts.append_child("e");
    Set(payout, "Standing", prize.first);
    Set(payout, "Payout", PercentText(100 * static_cast<double>(prize.quantity) / purse));
  }
  auto rounds = details.append_child("Rounds");
  for (const auto round : tournament.child("Rounds").children()) WriteRound(contest, round, rounds.append_child("e"));
}

void GetTournamentLeaderboard(GameCall& call, pugi::xml_node response) {
  const Contest& tournament = NamedTournament(call);
  auto board = response.append_child("Leaderboard");
  Set(board, "RoundCount", CountRounds(tournament));
  auto tiers = board.append_child("Tiers");
  for (const std::string& group : tournament.Groups()) {
    auto tier = tiers.append_child("e");
    Set(tier, "TierName", group.empty() ? RecordOf(tournament).child("MinTier").text().as_string("Hack") : group);
    auto scores = tier.append_child("Scores");
    for (const Rank& rank : RanksOf(call.world, tournament, group)) WriteRank(rank, scores.append_child("e"));
  }
}

void GetTournamentPagedLeaderboard(GameCall& call, pugi::xml_node response) {
  const auto page = static_cast<std::size_t>(std::max(std::atoi(call.Parameter("PageNumber").c_str()), 0));
  const std::string group = RankingFor(NamedTournament(call), call.player, call.Parameter("TierCode"));
  WritePage(call, group, RankedOf(call, group), page, response);
}

void GetTournamentPagedLeaderboardPlayerPage(GameCall& call, pugi::xml_node response) {
  const Player& player = call.OtherPlayer("UserId");
  const std::string group = RankingFor(NamedTournament(call), &player, "");
  const auto ranks = RankedOf(call, group);
  const auto found = std::find_if(ranks.begin(), ranks.end(), [&](const Rank& rank) { return rank.player == &player; });
  const auto place = found == ranks.end() ? 0 : found - ranks.begin();
  WritePage(call, group, ranks, static_cast<std::size_t>(place) / kPageSize, response);
}

void JoinTournament(GameCall& call, pugi::xml_node) {
  RequireDeviceSession(call, call.Parameter("SwingDeviceType"));
  const Contest& tournament = NamedTournament(call);
  const std::string code = RecordOf(tournament).child_value("code");
  const bool hasCode =
      code.empty() || std::any_of(call.parameters.begin(), call.parameters.end(), [&](const auto& pair) {
        return pair.first == "TournamentCode" && pair.second == code;
      });
  const std::string club = RecordOf(tournament).child_value("club");
  const bool isGuest = !club.empty() && ClubOf(call.world, *call.player).attribute("id").value() != club;
  const bool isBack = tournament.Find(call.player->userId);
  if (&StatusOf(tournament, *call.player) != &kCanEnter || !hasCode || isGuest ||
      EnterContest(call.world, tournament.id, *call.player, GroupFor(tournament, *call.player)) != Entry::Done) {
    throw GameError{kIneligible, "the player can't enter"};
  }
  if (!isBack) CountTournamentEntry(call.world, *call.player);
}

void GetHiddenTournament(GameCall& call, pugi::xml_node response) {
  const std::string code = call.Parameter("TournamentCode");
  std::string id;
  for (const Contest* tournament : Tournaments(call.world)) {
    const auto record = RecordOf(*tournament);
    const bool isNamed = record.child("IsPrivate").text().as_bool() && record.child_value("code") == code;
    if (id.empty() && isNamed && !code.empty() && tournament->IsOn()) id = tournament->id;
  }
  Set(response, "TournamentId", id);
}

void ValidateTournamentCode(GameCall& call, pugi::xml_node response) {
  const Contest* tournament = FindTournament(call.world, call.Parameter("TournamentID"));
  const bool isRight = tournament && RecordOf(*tournament).child_value("code") == call.Parameter("TournamentCode");
  Set(response, "TournamentCodeIsValid", isRight ? "True" : "False");
}

}  // namespace localserver
