/*
 * Keeps the XML record of a tournament in step with its phases, entrants and prizes, and works out
 * from both what a player may do in it. `kTournamentRules` hands the contest code the functions
 * that play for bots, send notices and pay out. `RecordOf` updates the stored record in place;
 * `WriteRecord` copies from it for one player and adds the status that `StatusOf` derives anew at
 * each call. Played rounds come in through `BeginRound`, `RefundTry`, `Disqualify` and
 * `PostScore`. Results are indexed by phase, and `StillCounts` tells whether a game still belongs
 * to the round that is on.
 */
#include "TournamentRecords.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <map>
#include <string_view>

#include "ClubPurse.h"
#include "ClubRecords.h"
#include "Inbox.h"
#include "Prepared.h"
#include "TournamentRanks.h"
#include "common/Codes.h"
#include "common/Xml.h"
#include "play/Round.h"

namespace localserver {

namespace {

// Lowest first. The position is the rank, so a new tier has to go in at its place in the order.
constexpr std::string_view kTiers[] = {"Hack",       "Amateur", "Pro",        "TourPro",  "Master",
                                       "TourMaster", "Legend",  "TourLegend", "Champion", "TourChampion"};

// A name that isn't listed yields the end and so ranks above "TourChampion".
auto RankOfTier(std::string_view name) { return std::find(std::begin(kTiers), std::end(kTiers), name); }

bool HasPairs(const Contest& tournament) {
  return std::ranges::count(tournament.phases, Advancement::Winners, &Phase::wayOn) > 0;
}

// A list in `tiers` can only refuse. After it, tiers with rankings of their own admit exactly
// those tiers, and `MinTier` counts just when all tiers play together.
bool CanEnterByTier(const Contest& tournament, const char* tier) {
  const std::string only = KeptRecord(tournament).child_value("tiers");
  // The commas around both sides make whole names match: "Pro" isn't found in "TourPro,Master".
  if (!only.empty() && ("," + only + ",").find("," + std::string(tier) + ",") == only.npos) return false;
  const auto tiers = TiersOf(tournament);
  if (!tiers.empty()) return std::ranges::count(tiers, tier) > 0;
  return IsTierReached(tier, KeptRecord(tournament).child("MinTier").text().as_string("Hack"));
}

constexpr const char* kDisqualified = "DQ";  // on the card of a round without a score

// ---- Bots
bool IsFor(const World& world, const Contest& tournament, const Player& player) {
  const auto club = KeptRecord(tournament).child("club");
  // A club's tournament takes the bots of that club, any other one the bots that don't stay at
  // theirs.
  const bool isWelcome = club ? ClubOf(world, player).attribute("id").value() == std::string_view(club.child_value())
                              : !player.staysAtClub;
  return isWelcome && CanEnterByTier(tournament, player.Tier());
}

std::vector<Bot> BotsForTournament(const World& world, const Contest& tournament) {
  std::vector<Bot> bots;
  const auto add = [&](const Player* player) {
    if (!player->IsBot() || !IsFor(world, tournament, *player)) return;
    bots.push_back(AsBot(*player));
    // `AsBot` sees only the player, so the group, which depends on the tournament, is filled in
    // here.
    bots.back().group = GroupFor(tournament, *player);
  };
  std::ranges::for_each(world.Everybody(), add);
  if (KeptRecord(tournament).child("crowd")) std::ranges::for_each(world.Crowd(), add);
  return bots;
}

Result PlayAsBot(const Contest& tournament, const Bot& who, const Luck& luck) {
  if (IsChallenge(tournament)) {
    constexpr double kBest = 9000, kForStroke = 700, kSpread = 3000;  // hundredths of a foot
    // Luck can only add distance, as its absolute value is taken, so no bot gets below 90 feet.
    // With `overPar` 1 and a draw of -0.5 the score is 9000 + 700 * 5 + 3000 * 0.5 = 14000, which
    // is 140.00 feet.
    const long long score = std::llround(kBest + kForStroke * std::max(who.overPar + 4, 0.0) +
                                         kSpread * std::abs(luck.NormalValue("distance")));
    return {.score = score, .card = std::to_string(score)};
  }
  constexpr long long kParOfNine = 36;
  const bool isFull =
      KeptRecord(tournament).child("Rounds").first_child().child_value("CourseMode") == std::string("Full");
  long long score = StrokesFromPar(tournament, who, luck).score;
  // The back nine has a luck of its own, under another key. Nines of -2 and +1 give a score of -1
  // and a card of 2 * 36 - 1 = 71.
  if (isFull) score += StrokesFromPar(tournament, who, Luck(tournament, who.id + "/back nine")).score;
  return {.score = score, .card = std::to_string((isFull ? 2 : 1) * kParOfNine + score)};
}

// ---- Record fields
void SetText(pugi::xml_node parent, const char* name, const std::string& text) {
  // Overwrites what is there, unlike `AddIfMissing`, and creates the element just once, so it can
  // run at every update of the record.
  auto child = ChildOrNew(parent, name);
  if (child.child_value() != text) child.text().set(text.c_str());
}

std::int64_t EntriesClose(const Contest& tournament) {
  // Entries close when the last phase that takes entrants ends. If phases 0 and 1 take them, that
  // is the start of phase 2.
  std::size_t last = 0;
  for (std::size_t i = 0; i < tournament.phases.size(); ++i) {
    if (tournament.phases[i].takesEntrants) last = i;
  }
  return tournament.StartOf(last + 1);
}

void DateRounds(const Contest& tournament, pugi::xml_node record) {
  const auto played = RoundsOf(tournament);
  auto rounds = ChildOrNew(record, "Rounds");
  int current = 1;
  // Rounds are matched with the elements by position. A record with one `Round` for three played
  // rounds gets two copies of it, which keep the course and settings and then get their own number
  // and dates.
  for (std::size_t i = 0; i < played.size(); ++i) {
    auto round = rounds.child("Round");
    for (std::size_t j = 0; j < i && round; ++j) round = round.next_sibling("Round");
    if (!round) round = i ? rounds.append_copy(rounds.last_child()) : rounds.append_child("Round");  // like the last
    SetText(round, "Number", std::to_string(i + 1));
    SetText(round, "StartDate", WriteDate(tournament.StartOf(played[i].first)));
    SetText(round, "EndDate", WriteDate(tournament.StartOf(played[i].last + 1)));
    // The last round that has begun stays the current one in a pause and after the end; before the
    // first it is round 1.
    if (tournament.phase >= static_cast<int>(played[i].first)) current = static_cast<int>(i) + 1;
  }
  SetText(record, "NumberOfRounds", std::to_string(played.size()));
  SetText(record, "CurrentRound", std::to_string(current));
}

void AddIfMissing(pugi::xml_node record, const char* name, const std::string& text) {
  if (!record.child(name)) AddText(record, name, text);
}

bool IsOfKind(const pugi::xml_node& record, std::string_view kind) { return record.name() == kind; }

// Default values, which the sample data leaves out.
void AddDefaults(pugi::xml_node record) {
  const bool isBracket = IsOfKind(record, "BracketTournamentData"),
             isClubs = IsOfKind(record, "CountryClubTournamentData");
  const bool isReadyGo = isBracket || IsOfKind(record, "ReadyGoTournamentData");
  const std::pair<const char*, const char*> usual[] = {{"MinTier", "Hack"},
                                                       {"TourneyGroup", "Weekly"},
                                                       {"TournamentMode", isReadyGo ? "ReadyGo"
                                                                          : isClubs ? "UserCreatedStandAlone"
                                                                                    : "StandAlone"},
                                                       {"SwingDeviceType", "None"},
                                                       {"PayoutType", isBracket ? "Bracket" : "Leaderboard"},
                                                       {"FileLocation", "tournaments/woods/"},
                                                       {"SmallPromoUrl", "Small.jpg"},
                                                       {"MediumPromoUrl", "Large.jpg"},
                                                       {"LargePromoUrl", "Large.jpg"},
                                                       {"LeaderBoardVersion", isBracket ? "1" : "2"},
                                                       {"CutlinePosition", "-1"}};
  for (const auto& [name, text] : usual) AddIfMissing(record, name, text);
  if (!record.child("PlatformIds")) AddText(record.append_child("PlatformIds"), "string", "google");
  if (!record.child("TierCodes")) AddText(record.append_child("TierCodes"), "string", "Default");  // all tiers together
}

// Ready-go tournaments and brackets repeat the first round's course outside the rounds.
void RepeatFirstRound(const Contest& tournament, pugi::xml_node record) {
  const auto round = record.child("Rounds").first_child();
  // A `Course` outside the rounds marks the work as done, so later calls leave these copies alone.
  if (record.child("Course") || !round) return;
  for (const char* name : {"Course", "CourseMode", "GreenSpeed", "HoleLocation"}) record.append_copy(round.child(name));
  AddText(record, "WindSpeed", round.child_value("WindSpeed"));
  AddText(record, "CourseName", round.child("Course").child_value("UserFriendlyName"));
  AddText(record, "Purse", record.child("TotalPurse").child_value("Purse"));
  const std::string tier = record.child_value("MinTier");
  AddText(record, "Tier", tier == "Hack" ? "Default" : tier);  // "Default" lets everybody in
  constexpr int kBeforeTheWorld = 1000;
  // Number 7 and an id that ends in "42" give (1000 + 7) * 100 + 42 = 100742. The offset keeps the
  // result positive for numbers down to -999. The id needs two characters at least, or `substr`
  // throws.
  AddText(record, "ShortId",
          std::to_string((kBeforeTheWorld + tournament.number) * 100 +
                         std::atoi(tournament.id.substr(tournament.id.size() - 2).c_str())));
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

// A game that began before the tournament's current round belongs to an earlier one.
bool IsRoundOn(const Contest& tournament, std::int64_t begunAt) {
  if (!tournament.IsOn() || !tournament.Now()->takesResults) return false;
  // The start of the round counts, not that of the phase: if a round spans phases 2 and 3, a game
  // begun in phase 2 still belongs to it in phase 3.
  return std::ranges::any_of(RoundsOf(tournament), [&](const PhasesOfRound& round) {
    const auto now = static_cast<std::size_t>(tournament.phase);
    return round.first <= now && now <= round.last && begunAt >= tournament.StartOf(round.first);
  });
}

void SendClosedRoundEvents(World& world, Contest& tournament) {
  for (const Player* player : world.Everybody()) {
    const auto& round = player->round;
    const bool isPlaying = round && round->tournamentId == tournament.id && round->IsOpen();
    // `IsRoundOn` reads the tournament's present phase, so the phase must have moved on before
    // this runs.
    if (!isPlaying || IsRoundOn(tournament, round->startedAt)) continue;
    TellIfOnline(world, player->userId, ClosedRoundEvent(world, *round));
  }
}

// ---- Notices to play
std::string LinkTo(const Contest& tournament) { return "tournament/" + tournament.id; }

const char* CallTo(const Contest& tournament) {
  if (HasPairs(tournament)) return "Your next match is on. Play it in time, or you are out.";
  const bool isFirst = tournament.phase <= static_cast<int>(RoundsOf(tournament).front().last);
  return isFirst ? "The round is on. Play it in time." : "Your next round is on. Play it in time, or you are out.";
}

// Players who don't play in time are out, so they get a notice. Rounds that ended before the world began cause none.
void PostTurnNotices(World& world, const Contest& tournament) {
  const auto phase = static_cast<std::size_t>(std::max(tournament.phase, 0));
  // The 0 makes `isOn` false when the tournament isn't running, before `Now()` is used.
  const std::int64_t ends = tournament.IsOn() ? tournament.StartOf(phase + 1) : 0;
  const bool isOn = phase > 0 && ends > world.began && tournament.Now()->takesResults;
  for (const Entrant& entrant : tournament.entrants) {
    Player* player = world.FindByName(entrant.id);
    if (!player || player->IsBot()) continue;
    // Old notices go even if no new one follows, so a player who is out or has played isn't called
    // to play any more.
    RemoveNotices(world, *player, LinkTo(tournament));  // of the round before
    if (!isOn || !entrant.IsIn() || entrant.results[phase].count > 0) continue;
    const TimeOf then(std::max(UtcMilliseconds(), world.began));
    PostNotice(world, *player,
               {.subject = tournament.name,
                .content = CallTo(tournament),
                .linkText = "See the tournament",
                .linkPath = LinkTo(tournament),
                .ends = ends});
  }
}

void OnPhaseOfTournament(World& world, Contest& tournament) {
  SendClosedRoundEvents(world, tournament);
  PostTurnNotices(world, tournament);
}

void OnResultOfTournament(World& world, Contest& tournament, const Entrant& entrant, const Result&) {
  Player* player = world.FindByName(entrant.id);
  // A posted result answers the call to play, so the notice goes at once instead of at the next
  // phase.
  if (player && !player->IsBot()) RemoveNotices(world, *player, LinkTo(tournament));
}

}  // namespace

// A handle into the tournament's own document: writes through it last, even though the tournament
// is const here. In an empty document it is a null node, on which lookups give empty values.
pugi::xml_node KeptRecord(const Contest& tournament) { return tournament.record.first_child().first_child(); }

bool IsChallenge(const Contest& tournament) {
  return KeptRecord(tournament).child_value("Type") == std::string_view("SkillChallenge");
}

std::vector<PhasesOfRound> RoundsOf(const Contest& tournament) {
  std::vector<PhasesOfRound> rounds;
  for (std::size_t i = 0; i < tournament.phases.size(); ++i) {
    if (!tournament.phases[i].takesResults) continue;
    // A phase that goes on from the one before extends its round. Phases 1, 2 and 3 that take
    // results, with 2 marked `goesOn`, give the rounds {1, 2} and {3, 3}.
    if (tournament.phases[i].goesOn && !rounds.empty()) {
      rounds.back().last = i;
    } else {
      rounds.push_back({i, i});
    }
  }
  return rounds;
}

bool IsTierReached(std::string_view tier, std::string_view least) { return RankOfTier(tier) >= RankOfTier(least); }

const EntryStatus kCanEnter{"NotEntered", 2, "NotEnteredStarted", 11};

const ContestRules kTournamentRules = {
    .bots = BotsForTournament,
    .play = PlayAsBot,
    .onPhase = OnPhaseOfTournament,
    .onEntry = [](World&, Contest& tournament, const Entrant&) { DividePurse(tournament); },
    .onResult = OnResultOfTournament,
    .onEnd = SettlePurse,
    .award = AwardPlace};

bool IsWalkIn(const Contest& tournament) { return KeptRecord(tournament).child("walkIn").text().as_bool(); }

std::vector<const Contest*> Tournaments(const World& world) { return ContestsOf(world, "tournament"); }

const Contest* FindTournament(const World& world, const std::string& id) {
  const Contest* contest = FindContest(world, id);
  return contest && contest->kind == "tournament" ? contest : nullptr;
}

// Brings the stored record up to date and returns the node itself, not a copy, so whoever changes
// the result changes the tournament.
pugi::xml_node RecordOf(const Contest& tournament) {
  const auto record = KeptRecord(tournament);
  SetText(record, "ID", tournament.id);
  SetText(record, "Name", tournament.name);
  SetText(record, "StartDate", WriteDate(tournament.StartOf(0)));
  SetText(record, "EnterOpenDate", WriteDate(tournament.StartOf(0)));
  SetText(record, "EnterCloseDate", WriteDate(EntriesClose(tournament)));
  SetText(record, "EndDate", WriteDate(tournament.End()));
  SetText(record, "EntryFee", std::to_string(tournament.fees.empty() ? 0 : tournament.fees.front().amount));
  if (const auto validation = record.child("TournamentValidationData")) {
    SetText(validation, "TournamentGuid", tournament.id);
  }
  // The order matters: `RepeatFirstRound` copies `MinTier` from the defaults, the first of the
  // `Rounds` and the purse that `WritePrizes` adds, and it does so once.
  AddDefaults(record);
  DateRounds(tournament, record);
  WritePrizes(tournament, record);
  if (tournament.places) {
    RepeatFirstRound(tournament, record);
    CountPlayers(tournament, record);
  }
  return record;
}

pugi::xml_node CurrentRoundOf(const Contest& tournament) {
  const auto record = RecordOf(tournament);
  auto round = record.child("Rounds").first_child();
  // `CurrentRound` counts from 1, so round 3 takes two steps. It is fresh because `RecordOf` has
  // just set it from the phase.
  for (int number = record.child("CurrentRound").text().as_int(); number > 1 && round.next_sibling(); --number) {
    round = round.next_sibling();
  }
  return round;
}

Stage StageOf(const Contest& tournament) {
  return tournament.IsComing() ? Stage::Future : tournament.IsOver() ? Stage::Past : Stage::Active;
}

// ---- Player status
static const EntryStatus& StatusOfEntrant(const Contest& tournament, const Entrant& entrant, const Player& player) {
  // These are static because the caller gets a reference to them. The order of the tests below
  // decides: the end of the tournament hides how the player did, and being out hides what the
  // current phase asks for.
  static constexpr EntryStatus kIsOver{"Over", 8, "EnteredCompletedTourneyOver", 38};
  static constexpr EntryStatus kMissedCut{"MissedCut", 5, "EnteredMissedCutTourneyNotOver", 20};
  static constexpr EntryStatus kHasLost{"Played", 7, "EnteredCompletedTourneyReadyGoWithNoPlayoffNotOver", 43};
  static constexpr EntryStatus kWaits{"Entered", 3, "EnteredNotStarted", 17};
  static constexpr EntryStatus kOnlyTry{"NeedsToPlay", 4, "EnteredActiveSinglePlayRoundSingleRoundTourney", 29};
  static constexpr EntryStatus kIsDisqualified{"Disqualified", 6, "EnteredDisqualifiedTourneyNotOver", 19};
  static constexpr EntryStatus kGaveUp{"Forfeited", 9, "EnteredForfeitedTourneyNotOver", 18};
  static constexpr EntryStatus kHasPlayed{"Played", 7, "EnteredCompletedTourneyWithNoPlayoffNotOver", 21};
  static constexpr EntryStatus kNextRoundLater{"Played", 7, "EnteredCurrentRoundCompletedNextNotActive", 27};
  static constexpr EntryStatus kFirstTry{"NeedsToPlay", 4,
                                         "EnteredActiveUnlimitedPlayRoundSingleRoundTourneyNoScorePosted", 31};
  static constexpr EntryStatus kPlaysAgain{"NeedsToPlay", 4, "EnteredActiveUnlimitedPlayRoundScorePosted", 33};
  static constexpr EntryStatus kPlayedMayAgain{"Played", 7, "EnteredActiveUnlimitedPlayRoundScorePosted", 33};

  if (tournament.IsOver()) return kIsOver;
  if (!entrant.IsIn()) {
    // `outAfter` is the phase after which the player was out, and its result tells why: a score
    // means a lost match or a missed cut, "DQ" on the card a disqualification, and neither of them
    // counts as giving up.
    const Result& last = entrant.results[static_cast<std::size_t>(entrant.outAfter)];
    if (last.count && HasPairs(tournament)) return kHasLost;
    return last.count ? kMissedCut : last.card == kDisqualified ? kIsDisqualified : kGaveUp;
  }
  if (!tournament.Now()->takesResults) return kWaits;
  const Result& result = entrant.results[static_cast<std::size_t>(tournament.phase)];
  if (PlayTypeOf(CurrentRoundOf(tournament)) == kSingleTry) {
    const bool isLast = tournament.phase >= static_cast<int>(RoundsOf(tournament).back().first);
    if (result.count) return isLast ? kHasPlayed : kNextRoundLater;
    if (result.card == kDisqualified) return kIsDisqualified;
    // A try that has begun and has no open round left can't be resumed, so it counts as given up.
    // While the round is open the player still has to play it.
    return result.begun && !HasOpenRound(player, tournament.id) ? kGaveUp : kOnlyTry;
  }
  if (!result.count) return kFirstTry;
  return tournament.places ? kPlayedMayAgain : kPlaysAgain;  // in ready-go tournaments, "Played" opens the board
}

static bool IsFromElsewhere(const pugi::xml_node& record, const std::string& country) {
  const auto countries = record.child("EligibleCountries");
  // A record without a list admits every country, and a player whose country is unknown isn't
  // refused.
  return countries && country != "None" &&
         !countries.find_child([&](const pugi::xml_node& one) { return one.child_value() == country; });
}

const EntryStatus& StatusOf(const Contest& tournament, const Player& player) {
  static constexpr EntryStatus kTooLate{"Over", 8, "NotEnteredOver", 16};
  static constexpr EntryStatus kWrongTier{"NotEligible", 1, "NotEnteredNoTier", 13};
  static constexpr EntryStatus kTooEarly{"NotEligible", 1, "NotEnteredNotStarted", 10};
  static constexpr EntryStatus kIsFull{"NotEligible", 1, "NotEnteredFull", 12};
  static constexpr EntryStatus kIsClosed{"NotEligible", 1, "NotEnteredClosed", 15};
  // The player may still try to enter: the client then explains the refusal, or asks for the missing data.
  static constexpr EntryStatus kHasNoAge{"NotEntered", 2, "NotEnteredNoDateOfBirth", 45};
  static constexpr EntryStatus kTooYoung{"NotEntered", 2, "NotEnteredTooYoung", 46};
  static constexpr EntryStatus kTooOld{"NotEntered", 2, "NotEnteredTooOld", 47};
  static constexpr EntryStatus kFromElsewhere{"NotEntered", 2, "NotEnteredInvalidCountry", 50};

  // The first reason found is the one shown, so the order counts: a wrong tier is reported even
  // before the start, and a full tournament before a closed one. `places` of 0 means no limit.
  if (const Entrant* entrant = tournament.Find(player.userId)) return StatusOfEntrant(tournament, *entrant, player);
  if (tournament.IsOver()) return kTooLate;
  if (!CanEnterByTier(tournament, player.Tier())) return kWrongTier;
  if (tournament.IsComing()) return kTooEarly;
  if (tournament.places && static_cast<int>(tournament.entrants.size()) >= tournament.places) return kIsFull;
  if (!tournament.Now()->takesEntrants) return kIsClosed;
  const auto record = KeptRecord(tournament), profile = player.profile.first_child();
  const int age = profile.attribute("Age").as_int(), least = record.child("MinAge").text().as_int();
  const int most = record.child("MaxAge").text().as_int();
  // Age 0 means unknown, which matters just when there is a limit. With a `MinAge` of 18 it has to
  // be caught here, or the player would be called too young.
  if (!age && (least || most)) return kHasNoAge;
  if (age < least) return kTooYoung;
  if (most && age > most) return kTooOld;
  return IsFromElsewhere(record, profile.attribute("Region").as_string("None")) ? kFromElsewhere : kCanEnter;
}

// The records of ready-go tournaments and brackets are shorter than those of the calendar.
static void RemoveDetails(pugi::xml_node record) {
  // The name is that of the element in the reply, not of the stored record. Only the copy loses
  // these fields: `MinTier` and `CurrentRound` are still read from the stored one.
  const std::string_view kind = record.name();
  if (kind != "ReadyGoTournamentData" && kind != "BracketTournamentData" && kind != "BracketListTourney") return;
  for (const char* detail : {"StartDate", "EnterOpenDate", "EnterCloseDate", "NumberOfRounds", "CurrentRound",
                             "TournamentMode", "MinTier", "SwingDeviceType", "PayoutType", "TotalPurse", "Prizes",
                             "IsCreditPrize", "LeaderBoardVersion", "CutlinePosition", "TierCodes"}) {
    record.remove_child(detail);
  }
}

// A tournament of more than a year has no end date, so that clients show no countdown.
static void RemoveDistantEndDates(const Contest& tournament, pugi::xml_node record) {
  // The 64-bit factor is needed: a year has 31,536,000,000 milliseconds, far more than a 32-bit
  // int holds.
  constexpr std::int64_t kYear = 365 * 24 * std::int64_t{3'600'000};
  if (tournament.End() - tournament.StartOf(0) <= kYear) return;
  for (const char* date : {"EnterCloseDate", "EndDate"}) record.remove_child(date);
  for (auto round : record.child("Rounds").children()) round.remove_child("EndDate");
}

void WriteRecord(const World& world, const Contest& tournament, const Player& player, pugi::xml_node record) {
  for (const auto child : RecordOf(tournament).children()) {
    // Elements whose names begin in lower case, such as `club`, `crowd`, `walkIn` and `tiers`, are
    // settings for this server and stay out of the reply.
    if (std::isupper(static_cast<unsigned char>(child.name()[0]))) record.append_copy(child);
  }
  auto leastTier = record.child("MinTier").text();
  // The stored record keeps "Hack", which `IsTierReached` can find in `kTiers`.
  if (leastTier.get() == std::string_view("Hack")) leastTier.set("Default");  // everybody is at least that
  for (const char* link : {"ImageURL", "URL"}) {  // links to this server are stored without its address
    auto text = record.child("SponsorMessage").child(link).text();
    if (text.get()[0] == '/') text.set((world.address + text.get()).c_str());
  }
  const EntryStatus& status = StatusOf(tournament, player);
  AddText(record, "Status", status.name);
  AddText(record, "Reason", status.reason);
  const Entrant* entrant = tournament.Find(player.userId);
  AddText(record, "IsPlayerEntered", entrant ? "true" : "false");
  if (entrant) AddText(record, "PlayerEntryTier", entrant->group.empty() ? player.Tier() : entrant->group);
  RemoveDetails(record);
  RemoveDistantEndDates(tournament, record);
}

bool HasMatchWaiting(const Contest& tournament, const Player& player) {
  return HasPairs(tournament) && StatusOf(tournament, player).name == std::string_view("NeedsToPlay");
}

bool IsInRange(const Contest& tournament, const std::string& range) {
  constexpr std::int64_t kDay = 24 * 3'600'000;
  const std::int64_t now = UtcMilliseconds();
  // Taking off the remainder gives midnight UTC, so a tournament that ended earlier today is still
  // included.
  if (range == "Today") return tournament.End() >= now - now % kDay;
  // The first number in the range is a count of days: with 7, tournaments that ended up to seven
  // days ago are included. Without a digit, everything is.
  const auto digit = range.find_first_of("0123456789");
  return digit == range.npos || tournament.End() >= now - std::atoi(&range[digit]) * kDay;
}

bool CanPlayRound(const Contest& tournament, const Player& player) {
  if (IsWalkIn(tournament)) return tournament.IsOn();
  const Entrant* entrant = tournament.Find(player.userId);
  if (!entrant || !entrant->IsIn() || !tournament.IsOn() || !tournament.Now()->takesResults) return false;
  // Asks whether a new try may begin, so with a single try one that has begun is refused even
  // while it is still open. `RefundTry` can free it again.
  return PlayTypeOf(CurrentRoundOf(tournament)) != kSingleTry ||
         !entrant->results[static_cast<std::size_t>(tournament.phase)].begun;
}

static Result* FindResult(World& world, const std::string& tournamentId, const Player& player) {
  if (!FindTournament(world, tournamentId)) return nullptr;
  Contest& tournament = ChangeContest(world, tournamentId);
  Entrant* entrant = tournament.Find(player.userId);
  // Outside the running time there is no phase to index `results` with, hence the null.
  return entrant && tournament.IsOn() ? &entrant->results[static_cast<std::size_t>(tournament.phase)] : nullptr;
}

void BeginRound(World& world, const std::string& tournamentId, const Player& player) {
  if (Result* result = FindResult(world, tournamentId, player)) ++result->begun;
}

void RefundTry(World& world, const Round& round, const Player& player) {
  // Without the second check, a game from an earlier round would give back a try of the present
  // round, as `FindResult` looks at the current phase.
  if (!round.IsUntouched() || !StillCounts(world, round)) return;
  if (Result* result = FindResult(world, round.tournamentId, player); result && result->begun) --result->begun;
}

void Disqualify(World& world, const Round& round, const Player& player) {
  Result* result = StillCounts(world, round) ? FindResult(world, round.tournamentId, player) : nullptr;
  // A posted score stands. The card without a count is what `StatusOfEntrant` recognises as
  // disqualified.
  if (result && !result->count) result->card = kDisqualified;
}

void RemovePlayNotices(const World& world, const Round& round, Player& player) {
  const Contest* tournament = FindTournament(world, round.tournamentId);
  if (tournament && !CanPlayRound(*tournament, player)) RemoveNotices(world, player, LinkTo(*tournament));
}

bool StillCounts(const World& world, const Round& round) {
  if (round.tournamentId.empty()) return true;
  const Contest* tournament = FindTournament(world, round.tournamentId);
  return tournament && IsRoundOn(*tournament, round.startedAt);
}

std::string ClosedRoundEvent(const World& world, const Round& round) {
  const Contest* tournament = FindTournament(world, round.tournamentId);
  pugi::xml_document document;
  auto event = document.append_child("e");
  Set(event, "Code", kTournamentRoundClosed);
  Set(event, "GameId", round.gameId);
  Set(event, "IsTournamentOver", !tournament || tournament->IsOver());
  return ElementText(event);
}

void PostScore(World& world, const std::string& tournamentId, const Player& player, int strokes, int par) {
  if (!FindTournament(world, tournamentId)) return;
  // 70 strokes on a par of 72 post a score of -2 and the card "70".
  PostResult(world, tournamentId, player.userId, strokes - par, std::to_string(strokes));
}

void PostChallenge(World& world, const std::string& tournamentId, const Player& player, int score) {
  const Contest* tournament = FindTournament(world, tournamentId);
  if (!tournament) return;
  // A walk-in tournament can be played without entering first, so the score brings the entry. A
  // par of 0 makes score and card the same number.
  if (IsWalkIn(*tournament)) AddEntrant(world, tournamentId, player.userId);
  PostScore(world, tournamentId, player, score, 0);
}

const Contest* FindChallengeOn(const World& world, const std::string& courseId) {
  // The first match in the list wins; just the course of the first round is compared.
  for (const Contest* tournament : Tournaments(world)) {
    const auto course = KeptRecord(*tournament).child("Rounds").first_child().child("Course");
    if (IsWalkIn(*tournament) && tournament->IsOn() && course.child_value("Code") == courseId) return tournament;
  }
  return nullptr;
}

int PlayTypeOf(const pugi::xml_node& round) {
  // A missing play type means many tries.
  return round.child_value("PlayType") == std::string("Single") ? kSingleTry : kManyTries;
}

}  // namespace localserver
