#include "TournamentRecords.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <string_view>

#include "ClubRecords.h"
#include "Prepared.h"
#include "common/Xml.h"

namespace {

constexpr std::string_view kTiers[] = {"Hack",       "Amateur", "Pro",        "TourPro",  "Master",
                                       "TourMaster", "Legend",  "TourLegend", "Champion", "TourChampion"};

auto RankOfTier(std::string_view name) { return std::find(std::begin(kTiers), std::end(kTiers), name); }

pugi::xml_node Data(const Contest& tournament) { return tournament.record.first_child().first_child(); }

bool IsChallenge(const Contest& tournament) {
  return Data(tournament).child_value("Type") == std::string_view("SkillChallenge");
}

bool CanEnterByTier(const Contest& tournament, const char* tier) {
  return RankOfTier(tier) >= RankOfTier(Data(tournament).child("MinTier").text().as_string("Hack"));
}

std::string ScoreText(const Contest& tournament, long long score) {
  if (IsChallenge(tournament)) return std::to_string(score / 100) + "." + std::to_string(100 + score % 100).substr(1);
  return score == 0 ? "E" : (score > 0 ? "+" : "") + std::to_string(score);
}

// ---- Company
bool IsFor(const World& world, const Contest& tournament, const Player& player) {
  const auto club = Data(tournament).child("club");
  return (!club || ClubOf(world, player).attribute("id").value() == std::string_view(club.child_value())) &&
         CanEnterByTier(tournament, player.Tier());
}

std::vector<Companion> CompanyFor(const World& world, const Contest& tournament) {
  std::vector<Companion> company;
  for (const Player* player : world.Everybody()) {
    if (player->IsCompany() && IsFor(world, tournament, *player)) company.push_back(AsCompanion(*player));
  }
  return company;
}

Result PlayForCompany(const Contest& tournament, const Companion& who, const Luck& luck) {
  if (!IsChallenge(tournament)) return StrokesFromPar(tournament, who, luck);
  constexpr double kBest = 9000, kForStroke = 700, kSpread = 3000;  // hundredths of a foot
  const long long score =
      std::llround(kBest + kForStroke * std::max(who.overPar + 4, 0.0) + kSpread * std::abs(luck.Bell("distance")));
  return {.score = score, .card = std::to_string(score)};
}

// ---- What a record takes from its contest
void SetText(pugi::xml_node parent, const char* name, const std::string& text) {
  auto child = ChildOrNew(parent, name);
  if (child.child_value() != text) child.text().set(text.c_str());
}

// The phases in which is played.
std::vector<std::size_t> RoundsOf(const Contest& tournament) {
  std::vector<std::size_t> rounds;
  for (std::size_t i = 0; i < tournament.phases.size(); ++i) {
    if (tournament.phases[i].takesResults) rounds.push_back(i);
  }
  return rounds;
}

std::int64_t EntriesClose(const Contest& tournament) {
  std::size_t last = 0;
  for (std::size_t i = 0; i < tournament.phases.size(); ++i) {
    if (tournament.phases[i].takesEntrants) last = i;
  }
  return tournament.StartOf(last + 1);
}

void DateRounds(const Contest& tournament, pugi::xml_node record) {
  const auto phases = RoundsOf(tournament);
  auto rounds = ChildOrNew(record, "Rounds");
  int current = 1;
  for (std::size_t i = 0; i < phases.size(); ++i) {
    auto round = rounds.child("Round");
    for (std::size_t j = 0; j < i && round; ++j) round = round.next_sibling("Round");
    if (!round) round = i ? rounds.append_copy(rounds.last_child()) : rounds.append_child("Round");  // like the last
    SetText(round, "Number", std::to_string(i + 1));
    SetText(round, "StartDate", WriteDate(tournament.StartOf(phases[i])));
    SetText(round, "EndDate", WriteDate(tournament.StartOf(phases[i] + 1)));
    if (tournament.phase >= static_cast<int>(phases[i])) current = static_cast<int>(i) + 1;
  }
  SetText(record, "NumberOfRounds", std::to_string(phases.size()));
  SetText(record, "CurrentRound", std::to_string(current));
}

void WritePrizes(const Contest& tournament, pugi::xml_node record) {
  long long purse = 0;
  auto wrapper = record.append_child("Prizes").append_child("PrizeWrapper");
  AddText(wrapper, "Tier", record.child("MinTier").text().as_string("Hack"));
  auto places = wrapper.append_child("Position"), prizes = wrapper.append_child("Price");
  Set(prizes, "xmlns:i", "http://www.w3.org/2001/XMLSchema-instance");
  for (const Prize& prize : tournament.prizes) {
    if (prize.type != "AddCredits") continue;
    const std::string first = std::to_string(prize.first);
    AddText(places, "string", prize.first == prize.last ? first : first + "-" + std::to_string(prize.last));
    auto payout = prizes.append_child("TournamentPrizeData");
    Set(payout, "i:type", "TournamentPayoutPrizeData");
    AddText(payout, "PrizeType", "Credits");
    AddText(payout, "Purse", std::to_string(prize.quantity));
    purse += prize.quantity * (prize.last - prize.first + 1);
  }
  auto total = record.append_child("TotalPurse");
  AddText(total, "PrizeType", "Credits");
  AddText(total, "Purse", std::to_string(purse));
}

void CountPlayers(const Contest& tournament, pugi::xml_node record) {
  const auto hasPlayed = [](const Entrant& entrant) {
    return std::ranges::any_of(entrant.results, [](const Result& result) { return result.count > 0; });
  };
  SetText(record, "CurrentPlayers", std::to_string(tournament.entrants.size()));
  SetText(record, "MaxPlayers", std::to_string(tournament.places));
  SetText(record, "ScoresPosted", std::to_string(std::ranges::count_if(tournament.entrants, hasPlayed)));
  SetText(record, "UtcSignupEnd", WriteDate(EntriesClose(tournament)));
}

}  // namespace

const ContestRules kTournamentRules = {.company = CompanyFor, .play = PlayForCompany};

std::vector<const Contest*> Tournaments(const World& world) { return ContestsOf(world, "tournament"); }

const Contest* FindTournament(const World& world, const std::string& id) {
  const Contest* contest = FindContest(world, id);
  return contest && contest->kind == "tournament" ? contest : nullptr;
}

pugi::xml_node RecordOf(const Contest& tournament) {
  const auto record = Data(tournament);
  SetText(record, "ID", tournament.id);
  SetText(record, "Name", tournament.name);
  SetText(record, "StartDate", WriteDate(tournament.StartOf(0)));
  SetText(record, "EnterOpenDate", WriteDate(tournament.StartOf(0)));
  SetText(record, "EnterCloseDate", WriteDate(EntriesClose(tournament)));
  SetText(record, "EndDate", WriteDate(tournament.End()));
  SetText(record, "EntryFee", std::to_string(tournament.fees.empty() ? 0 : tournament.fees.front().amount));
  DateRounds(tournament, record);
  if (tournament.places) CountPlayers(tournament, record);
  if (!tournament.prizes.empty() && !record.child("Prizes")) WritePrizes(tournament, record);
  return record;
}

Stage StageOf(const Contest& tournament) {
  return tournament.IsComing() ? Stage::Future : tournament.IsOver() ? Stage::Past : Stage::Active;
}

const EntryStatus& StatusOf(const Contest& tournament, const Player& player) {
  static constexpr EntryStatus kTooEarly{"NotEntered", 2, "NotEnteredNotStarted", 10};
  static constexpr EntryStatus kCanEnter{"NotEntered", 2, "NotEnteredStarted", 11};
  static constexpr EntryStatus kTooLate{"Over", 8, "NotEnteredOver", 16};
  static constexpr EntryStatus kWrongTier{"NotEligible", 1, "NotEnteredNoTier", 13};
  static constexpr EntryStatus kWaits{"Entered", 3, "EnteredNotStarted", 17};
  static constexpr EntryStatus kCanPlay{"NeedsToPlay", 4,
                                        "EnteredActiveUnlimitedPlayRoundSingleRoundTourneyNoScorePosted", 31};
  static constexpr EntryStatus kHasPlayed{"Played", 7, "EnteredActiveUnlimitedPlayRoundScorePosted", 33};
  static constexpr EntryStatus kIsOver{"Over", 8, "EnteredCompletedTourneyOver", 38};

  if (const Entrant* entrant = tournament.Find(player.userId)) {
    if (tournament.IsOver() || !entrant->IsIn()) return kIsOver;
    if (!tournament.Now()->takesResults) return kWaits;
    return entrant->results[static_cast<std::size_t>(tournament.phase)].count ? kHasPlayed : kCanPlay;
  }
  if (tournament.IsOver()) return kTooLate;
  if (!CanEnterByTier(tournament, player.Tier())) return kWrongTier;
  if (tournament.IsComing()) return kTooEarly;
  return tournament.Now()->takesEntrants ? kCanEnter : kTooLate;
}

std::vector<Rank> RanksOf(World& world, const Contest& tournament) {
  const auto winners = Winners(tournament);
  std::vector<Rank> ranks;
  for (const Standing& standing : Ranking(tournament)) {
    const Player* player = world.FindByName(standing.entrant->id);
    if (!player) continue;
    Rank& rank = ranks.emplace_back(Rank{player, standing.place, "", "", 0});
    if (!standing.place) continue;
    rank.score = ScoreText(tournament, standing.score);
    for (const Result& result : standing.entrant->results) rank.strokes = result.count ? result.card : rank.strokes;
    const auto winner =
        std::ranges::find(winners, standing.entrant, [](const Winner& one) { return one.standing.entrant; });
    for (const Prize& prize : winner->prizes) rank.winnings += prize.type == "AddCredits" ? int(prize.quantity) : 0;
  }
  return ranks;
}

void PostScore(World& world, const std::string& tournamentId, const Player& player, int strokes, int par) {
  if (!FindTournament(world, tournamentId)) return;
  PostResult(world, tournamentId, player.userId, strokes - par, std::to_string(strokes));
}

void PostChallenge(World& world, const std::string& tournamentId, const Player& player, int score) {
  if (!FindTournament(world, tournamentId)) return;
  AddEntrant(world, tournamentId, player.userId);
  PostScore(world, tournamentId, player, score, 0);
}

int RankIn(World& world, const std::string& tournamentId, const Player& player) {
  const Contest* tournament = FindTournament(world, tournamentId);
  const auto standing = tournament ? StandingOf(*tournament, player.userId) : std::nullopt;
  return standing ? standing->place : 0;
}

const Contest* FindChallengeOn(const World& world, const std::string& courseId) {
  for (const Contest* tournament : Tournaments(world)) {
    const auto course = Data(*tournament).child("Rounds").first_child().child("Course");
    if (IsChallenge(*tournament) && tournament->IsOn() && course.child_value("Code") == courseId) return tournament;
  }
  return nullptr;
}

int PlayTypeOf(const pugi::xml_node& round) {
  return round.child_value("PlayType") == std::string("Unlimited") ? 2 : 1;
}
