/*
 * Runs battles between two clubs and the clashes, the events that battles count for. Both are
 * contests, steered by the callbacks in kClashRules and kBattleRules. A member's round goes
 * through PostBattleRound, which posts points and a card of figures; AddFigures then merges the
 * card into the club's totals in the battle's record. StateOf builds the standings afresh from
 * results and figures each time it is asked, and RecordOf, RankClash and EndBattle rest on it. A
 * battle belongs to a clash by its start time alone, and EndClash hands out prizes by the final
 * ranking.
 */
#include "Clashes.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <functional>
#include <map>
#include <sstream>
#include <utility>

#include "Achievements.h"
#include "ClubGrowth.h"
#include "ClubRecords.h"
#include "FarClubs.h"
#include "Inbox.h"
#include "Purse.h"
#include "TurfWars.h"
#include "common/Codes.h"
#include "common/Xml.h"
#include "play/Round.h"
#include "store/Pictures.h"

namespace localserver {

namespace {

constexpr const char* kBattle = "clubBattle";
// kSearch is the delay between a club's request for a battle and its start.
constexpr std::int64_t kHour = 3'600'000, kSearch = 8'000;  // milliseconds
constexpr int kAwardPoints = 100;
// Tied to the multiplier in StateOf, which falls by 0.1 a place from 2 and is 1.1 at place 10.
// From place 12 on it would drop below 1 and take points away.
constexpr std::size_t kBonusPlaces = 10;

// ---- Clubs of a battle
// If the record has several clubs for a side, they take turns.
std::string ClubAt(const Contest& battle, const char* side) {
  // Ids are split at white space, so an id can't contain any.
  std::istringstream names(battle.record.first_child().attribute(side).value());
  std::vector<std::string> clubs;
  for (std::string name; names >> name;) clubs.push_back(name);
  if (clubs.empty()) return "";
  const auto count = static_cast<int>(clubs.size());
  // The second remainder keeps the index valid for negative numbers: with 3 clubs, number 4 gives
  // index 1 and number -1 gives index 2.
  return clubs[static_cast<std::size_t>((battle.number % count + count) % count)];
}
bool PlaysIn(const Contest& battle, const std::string& club) {
  return ClubAt(battle, "home") == club || ClubAt(battle, "guest") == club;
}

// ---- Figures for the awards
// Sums over a member's holes, and maximum lengths from kFirstLength on. Lengths are in hundredths of a foot.
constexpr std::array kFigures = {"NumOfHoles",          "TotalGir",
                                 "TotalBirdieOrBetter", "TotalSandSave",
                                 "TotalSandSaveMissed", "TotalDistanceOfPuttsMade",
                                 "LongestPutt",         "LongestHoledShot"};
// PlayNine and PostBattleRound fill the figures by index: 0 holes, 1 greens, 2 birdies or better,
// 3 and 4 sand saves made and missed, 5 length of putts, 6 longest putt, 7 longest holed shot. If
// a name in kFigures moves, those indices and this bound must move with it.
constexpr std::size_t kFirstLength = 6;
using Figures = std::array<long long, kFigures.size()>;

// AddFigures reads this text back by position, so the order is that of kFigures.
std::string CardOf(const Figures& figures) {
  std::string text;
  for (const long long figure : figures) text += std::to_string(figure) + ' ';
  return text;
}

// Null until a first result for the club has come in; its figures then read as 0.
pugi::xml_node FiguresOf(const Contest& battle, const std::string& club) {
  return battle.record.first_child().find_child_by_attribute("AwardsInfo", "club", club.c_str());
}
// Keeps one "AwardsInfo" per club. The first six figures are added up; for the two lengths the
// longest is kept with the name of the player who made it.
void AddFigures(World& world, Contest& battle, const Entrant& member, const Result& posted) {
  auto total = FiguresOf(battle, member.group);
  if (!total) Set(total = battle.record.first_child().append_child("AwardsInfo"), "club", member.group);
  std::istringstream card(posted.card);
  for (std::size_t i = 0; i < kFigures.size(); ++i) {
    // Starts at 0 for each figure, so a card that is too short adds nothing for the missing ones.
    long long figure = 0;
    card >> figure;
    const long long before = total.attribute(kFigures[i]).as_llong();
    if (i < kFirstLength) {
      Set(total, kFigures[i], before + figure);
    } else if (figure > before) {
      const Player* player = world.FindByName(member.id);
      Set(total, kFigures[i], figure);
      Set(total, (kFigures[i] + std::string("PlayerName")).c_str(), player ? player->username : std::string());
    }
  }
}

struct Award {
  const char *id, *figure, *of;  // if set, `figure` counts as a share of `of`, or of both together
};
constexpr Award kAwards[] = {{"LongestHoledShot", "LongestHoledShot", nullptr},
                             {"LongestPutt", "LongestPutt", nullptr},
                             {"TotalDistanceOfPuttsMade", "TotalDistanceOfPuttsMade", nullptr},
                             {"TotalSandSave", "TotalSandSave", "TotalSandSaveMissed"},
                             {"TotalBoB", "TotalBirdieOrBetter", "NumOfHoles"},
                             {"TotalGir", "TotalGir", "NumOfHoles"}};
// Holes already include the successes, while missed sand saves don't. So 12 greens on 18 holes
// give 12 / 18, but 3 saves and 1 miss give 3 / (3 + 1) = 0.75. Nothing played gives 0, which also
// avoids a division by zero.
double ValueOf(const Award& award, const pugi::xml_node& figures) {
  const double value = figures.attribute(award.figure).as_double();
  if (!award.of) return value;
  const bool isPart = award.of == std::string_view("NumOfHoles");
  const double whole = figures.attribute(award.of).as_double() + (isPart ? 0 : value);
  return whole > 0 ? value / whole : 0;
}
// Looks at one side only, so StateOf calls it twice with the sides swapped. The better side gets
// 100 points; on equal values each gets 50. A value of 0 earns nothing, even if both sides have
// it.
void GiveAward(BattleSide& side, const BattleSide& other, const Award& award) {
  const double own = ValueOf(award, side.figures), theirs = ValueOf(award, other.figures);
  if (own <= 0 || own < theirs) return;
  const bool isShared = own == theirs;
  side.awards.push_back({.id = award.id,
                         .player = side.figures.attribute((award.figure + std::string("PlayerName")).c_str()).value(),
                         .points = isShared ? kAwardPoints / 2 : kAwardPoints,
                         .isShared = isShared});
}

// ---- Bots
std::vector<Bot> BotsForBattle(const World& world, const Contest& battle) {
  std::vector<Bot> bots;
  for (const char* side : {"home", "guest"}) {
    const std::string id = ClubAt(battle, side);
    const auto club = FindClub(world, id);
    for (const Player* player : club ? world.Everybody() : std::vector<Player*>()) {
      if (!player->IsBot() || !MemberOf(club, *player)) continue;
      bots.push_back(AsBot(*player));
      // The group is what assigns a bot's results and figures to a side.
      bots.back().group = id;
    }
  }
  return bots;
}

// Par gives 50, a birdie 70, a bogey 30 and a double bogey 10. From three over par on, the hole
// gives 0.
constexpr int PointsFor(int overPar) { return std::max(50 - 20 * overPar, 0); }  // per hole

// Makes up a bot's nine holes and returns the same kind of score and card as PostBattleRound does
// for a player's round.
Result PlayNine(const Contest&, const Bot& who, const Luck& luck) {
  constexpr int kHoles = 9;
  // Sets the first figure, the number of holes, to 9 and the others to 0.
  Figures figures{kHoles};
  Result result;
  for (int hole = 0; hole < kHoles; ++hole) {
    const std::string name = std::to_string(hole);
    // A draw is named after its use and hole, as in "putt3", so that no two draws in the round
    // share a name.
    const auto chance = [&](const char* use) { return luck.Share(use + name); };
    // The bot's figure is for 18 holes. At 18 over par it averages 1 over a hole; a draw of -1
    // makes that 1 - 0.8 = 0.2, which rounds to par.
    const int overPar = static_cast<int>(std::lround(who.overPar / 18 + 0.8 * luck.NormalValue("score" + name)));
    // The cube favours short putts: a share of 0.5 gives 300 + 400 = 700, or 7 feet, while the
    // longest are near 35 feet.
    const auto putt = std::llround(300 + 3200 * std::pow(chance("putt"), 3));
    result.score += PointsFor(overPar);
    figures[1] += overPar <= 0 && chance("green") < 0.8;
    figures[2] += overPar < 0;
    if (chance("sand") < 0.15) ++figures[overPar <= 0 ? 3 : 4];
    figures[5] += putt;
    figures[6] = std::max(figures[6], putt);
    const bool isChip = chance("chip") < 0.02;
    // A holed chip is 20 to 110 feet long. Otherwise the putt was the holed shot.
    figures[7] = std::max(figures[7], isChip ? std::llround(2000 + 9000 * chance("from")) : putt);
  }
  result.card = CardOf(figures);
  return result;
}

// ---- News
std::vector<Player*> PlayersOf(World& world, const std::string& club) {
  // Bots are left out, as are members for whom the world has no player, so callers can post news
  // to everyone in the result.
  std::vector<Player*> players;
  for (const auto member : FindClub(world, club).children("member")) {
    Player* player = world.FindByName(member.attribute("player").value());
    if (player && !player->IsBot()) players.push_back(player);
  }
  return players;
}

void TellOfBeginning(World& world, const Contest& battle) {
  pugi::xml_document event;
  auto news = event.append_child("e");
  Set(news, "Code", kBattleActive);
  Set(news, "CountryClubBattleId", battle.id);
  // Numbers the sides for the attribute names: home becomes "CountryClub1Name" and so on, guest
  // "CountryClub2Name".
  int number = 0;
  for (const char* side : {"home", "guest"}) {
    const auto club = FindClub(world, ClubAt(battle, side));
    const std::string name = "CountryClub" + std::to_string(++number);
    Set(news, (name + "Name").c_str(), club.attribute("name").value());
    Set(news, (name + "Level").c_str(), club.attribute("level").as_int(1));
    Set(news, (name + "LogoImageUrl").c_str(), LogoAddressOf(world, club));
  }
  for (const char* side : {"home", "guest"}) {
    for (const Player* player : PlayersOf(world, ClubAt(battle, side))) {
      TellIfOnline(world, player->userId, ElementText(news));
    }
  }
}

// Called once for each side with the roles swapped. At 900 to 700 one club gets a win and the
// other a loss; equal totals count as a tie for both.
void NoteSeason(pugi::xml_node club, const BattleSide& own, const BattleSide& other) {
  auto season = ChildOrNew(ChildOrNew(club, "CCEventSeasonStats"), "e");
  if (!season.attribute("Type")) Set(season, "Type", "C");
  const char* outcome = own.Total() > other.Total() ? "Wins" : own.Total() < other.Total() ? "Losses" : "Ties";
  Set(season, outcome, season.attribute(outcome).as_int() + 1);
  if (own.Total() > season.attribute("HighestClubScore").as_llong()) Set(season, "HighestClubScore", own.Total());
}

// Unfinished rounds don't count after the battle, so their passes are returned.
void ReturnPasses(World& world, const Contest& battle) {
  for (Player* player : world.Everybody()) {
    // A copy, so the current round can be checked along with those laid aside without changing the
    // player's list.
    auto rounds = player->laidAside;
    rounds.push_back(player->round);
    for (const auto& round : rounds) {
      if (!round || round->battleId != battle.id || round->IsComplete()) continue;
      // The flag is cleared as it is read, so a pass can't be returned twice for the same round.
      if (std::exchange(round->hasPass, false)) AddToProfile(*player, "PassCount", 1);
      if (std::exchange(round->hasArmedClub, false)) TakePassFromTurfWar(world, *player);
      const auto club = std::exchange(round->hasSuperPass, false) ? ClubOf(world, *player) : pugi::xml_node();
      if (club) ReturnSuperPass(world, club);
    }
  }
}

void EndBattle(World& world, const Contest& battle) {
  // Goes first, so that the pass count in the news below already includes returned passes.
  ReturnPasses(world, battle);
  const BattleState state = StateOf(world, battle);
  for (const BattleSide* side : {&state.home, &state.guest}) {
    if (!side->club) continue;  // the club has closed
    const BattleSide& other = state.Other(side->id);
    const bool hasWon = side->Total() > other.Total();
    NoteSeason(side->club, *side, other);
    for (Player* player : PlayersOf(world, side->id)) {
      const auto standing =
          std::ranges::find(side->players, player->userId, [](const Standing& each) { return each.entrant->id; });
      // Standings without a place were left out by SideOf, so members without a counted result
      // take no pass for a win. In a tie, neither side has won.
      const bool hasPlayed = standing != side->players.end();
      if (hasWon && hasPlayed) AddToProfile(*player, "PassCount", 1);
      pugi::xml_document event;
      auto news = event.append_child("e");
      Set(news, "Code", kBattleClosed);
      Set(news, "PassWon", hasWon && hasPlayed ? 1 : 0);
      Set(news, "PassCount", player->profile.first_child().attribute("PassCount").as_int());
      Set(news, "Won", hasWon ? 1 : 0);
      Set(news, "PlayerScore", hasPlayed ? standing->score : 0);
      TellIfOnline(world, player->userId, ElementText(news));
    }
  }
}

// Called on changes of phase. A battle has a single phase, so if it isn't over, it has just begun.
void OnBattlePhase(World& world, Contest& battle) {
  if (UtcMilliseconds() < world.began) return;  // before the world began: part of the sample data
  battle.IsOver() ? EndBattle(world, battle) : TellOfBeginning(world, battle);
}

// ---- The end of the event
bool HasFought(const World& world, const Contest& clash, const std::string& club, const Player& member) {
  return std::ranges::any_of(BattlesOf(world, clash, club), [&](const Contest* battle) {
    const auto standing = StandingOf(*battle, member.userId);
    // The group is the club the member played for. Results for a club they have since left don't
    // count for the new one.
    return standing && standing->place && standing->entrant->group == club;
  });
}

// Ranks the clubs, puts prizes into their stock and tells the members. The news goes to members
// online, but the notice just to those who fought for the club in this clash. Clubs without points
// aren't ranked and get neither.
void EndClash(World& world, Contest& clash) {
  if (!clash.IsOver() || UtcMilliseconds() < world.began) return;
  for (const ClashRow& row : RankClash(world, clash)) {
    auto club = FindClub(world, row.id);
    // The ranking also has far clubs, which may have no record in this world.
    if (!club) continue;
    bool hasWon = false;
    for (const auto reward : clash.record.first_child().children("reward")) {
      // Both ends of the range are included, and a place covered by several rewards gets all of
      // them.
      if (row.place < reward.attribute("StandingStart").as_int() ||
          row.place > reward.attribute("StandingEnd").as_int())
        continue;
      hasWon = true;
      Set(club, "superPasses", club.attribute("superPasses").as_int() + reward.attribute("PassesCount").as_int());
      Set(club, "courseBuilders",
          club.attribute("courseBuilders").as_int() + reward.attribute("CourseBuilderCount").as_int());
    }
    const std::string place = "Your club’s final place: " + std::to_string(row.place) + ". ";
    for (Player* player : PlayersOf(world, row.id)) {
      TellIfOnline(world, player->userId, Begin(kClashClosed) + "/>");
      if (!HasFought(world, clash, row.id, *player)) continue;
      PostNotice(world, *player,
                 {.subject = clash.name,
                  .content = place + (hasWon ? "Its prizes are in the club’s stock." : "No prize this time."),
                  .linkText = "See the club",
                  .linkPath = "CountryClubs"});
    }
  }
}

// Covers a battle that is on and one that was asked for and is about to start. Scheduled battles
// ahead don't make a club busy.
bool IsBusy(const World& world, const std::string& club) {
  return FindBattleOf(world, club) || FindBattleOf(world, club, true);
}

std::string FindOpponent(World& world, const pugi::xml_node& club) {
  return FindRival(
      world, club, [](const pugi::xml_node& other) { return other.attribute("level").as_int(); },
      [&](const pugi::xml_node& other) { return !IsBusy(world, other.attribute("id").value()); });
}

BattleSide SideOf(const World& world, const Contest& battle, const char* name) {
  BattleSide side{.id = ClubAt(battle, name)};
  side.club = FindClub(world, side.id);
  side.figures = FiguresOf(battle, side.id);
  const auto members = side.club.children("member");
  side.members = static_cast<int>(std::distance(members.begin(), members.end()));
  // A battle that hasn't begun has no standings yet, so the side has a club and its size but no
  // players or score.
  if (battle.IsComing()) return side;
  for (const Standing& standing : Ranking(battle, side.id)) {
    // Members without a place have no result that counts and stay out of both the list and the
    // sum.
    if (!standing.place) continue;
    side.players.push_back(standing);
    side.score += standing.score;
  }
  return side;
}

}  // namespace

const ContestRules kClashRules = {.onPhase = EndClash};
// Points decide, so the highest score wins, and several rounds by one member are added together.
const ContestRules kBattleRules = {.lowestWins = false,
                                   .several = Several::Sum,
                                   .bots = BotsForBattle,
                                   .play = PlayNine,
                                   .onPhase = OnBattlePhase,
                                   .onResult = AddFigures,
                                   .award = [](World& world, Contest&, const Winner&, Player& player) {
                                     AddToAchievement(world, player, "CLUB_CLASHES", 1);
                                   }};

// ---- The event
const Contest* ClashOf(const World& world, const Contest& battle) {
  for (const Contest* clash : ContestsOf(world, "clash")) {
    // The start is included and the end isn't, so a battle that starts just as one clash ends
    // can't count for it.
    if (clash->StartOf(0) <= battle.StartOf(0) && battle.StartOf(0) < clash->End()) return clash;
  }
  return nullptr;
}
// Takes three kinds of id: an empty one finds the clash that is on, a clash's own id finds that
// clash, and a battle's id finds the clash it counts for.
const Contest* FindClash(const World& world, const std::string& id) {
  for (const Contest* clash : ContestsOf(world, "clash")) {
    if (id.empty() ? clash->IsOn() : clash->id == id) return clash;
  }
  const Contest* battle = id.empty() ? nullptr : FindContest(world, id);
  return battle && battle->kind == kBattle ? ClashOf(world, *battle) : nullptr;
}

const Contest* ClashFor(const World& world, const pugi::xml_node& club) {
  return club.attribute("sitsOutClashes").as_bool() ? nullptr : FindClash(world);
}

int BattleHours(const Contest& clash) { return clash.record.first_child().attribute("battleHours").as_int(24); }
// Enough time for a whole battle must be left. With 24 hours a battle, requests stop being
// accepted once less than 24 hours of the clash remain.
bool IsTimeForBattle(const Contest& clash) {
  return clash.IsOn() && clash.End() - UtcMilliseconds() >= BattleHours(clash) * kHour;
}

// Points of a running battle already count, but wins and losses wait until it is over. A tie is
// neither.
ClashRecord RecordOf(const World& world, const Contest& clash, const std::string& club) {
  ClashRecord record;
  for (const Contest* battle : BattlesOf(world, clash, club)) {
    const BattleState state = StateOf(world, *battle);
    const long long own = state.Own(club).Total(), other = state.Other(club).Total();
    record.score += own;
    record.wins += battle->IsOver() && own > other;
    record.losses += battle->IsOver() && own < other;
  }
  return record;
}

std::vector<ClashRow> RankClash(const World& world, const Contest& clash) {
  constexpr double kBestScore = 40'000;
  std::map<std::string, ClashRow> rows;
  for (const FarClub& far : AllFarClubs()) {
    const std::string id = std::to_string(far.csId);
    rows[id] = {.id = id, .name = far.name, .level = far.level, .score = ScoreOf(far, clash, kBestScore)};
  }
  for (const auto club : world.clubs.first_child().children("club")) {
    const std::string id = club.attribute("id").value();
    const long long score = RecordOf(world, clash, id).score;
    // If a far club has the same id, its row is found here and the points earned in local battles
    // are added to its score. Otherwise the new row starts at 0.
    ClashRow& row = rows[id];
    row = {.id = id,
           .name = club.attribute("name").value(),
           .level = club.attribute("level").as_int(1),
           .score = row.score + score};
  }
  std::vector<ClashRow> ranking;
  for (auto& [id, row] : rows) {
    if (row.score > 0) ranking.push_back(std::move(row));
  }
  std::ranges::sort(ranking, std::greater(), &ClashRow::score);
  for (std::size_t i = 0; i < ranking.size(); ++i) {
    // Equal scores share a place and the next place is skipped: 900, 700, 700, 500 become 1, 2, 2,
    // 4.
    const bool isLevel = i && ranking[i].score == ranking[i - 1].score;
    ranking[i].place = isLevel ? ranking[i - 1].place : static_cast<int>(i) + 1;
  }
  return ranking;
}

// ---- Battles
std::vector<const Contest*> BattlesOf(const World& world, const Contest& clash, const std::string& club) {
  std::vector<const Contest*> battles;
  for (const Contest* battle : ContestsOf(world, kBattle)) {
    // Compares addresses, so the caller must pass the world's own clash and not a copy.
    if (!battle->IsComing() && PlaysIn(*battle, club) && ClashOf(world, *battle) == &clash) battles.push_back(battle);
  }
  return battles;
}

// Of the coming battles, only one that a club has asked for counts, not the scheduled ones.
const Contest* FindBattleOf(const World& world, const std::string& club, bool isComing) {
  for (const Contest* battle : ContestsOf(world, kBattle)) {
    // An empty plan marks a battle that a club asked for, as AskForBattle begins it with one.
    const bool fits = isComing ? battle->IsComing() && battle->plan.empty() : battle->IsOn();
    if (fits && PlaysIn(*battle, club) && ClashOf(world, *battle)) return battle;
  }
  return nullptr;
}

// Returns the club's current or requested battle if there is one, so repeated requests don't start
// a second. Null means that no clash is on or too little of it is left.
const Contest* AskForBattle(World& world, const pugi::xml_node& club) {
  const std::string id = club.attribute("id").value();
  if (const Contest* battle = FindBattleOf(world, id)) return battle;
  if (const Contest* battle = FindBattleOf(world, id, true)) return battle;  // another member has already asked
  const Contest* clash = FindClash(world);
  if (!clash || !IsTimeForBattle(*clash)) return nullptr;
  pugi::xml_document document;
  auto plan = document.append_child("contest");
  Set(plan, "kind", kBattle);
  Set(plan, "name", "Club battle");
  Set(plan, "company", 1000);
  auto phase = plan.append_child("phase");
  Set(phase, "name", "battle");
  Set(phase, "lasts", std::to_string(BattleHours(*clash)) + "h");
  Set(phase, "enter", true);
  Set(phase, "play", true);
  auto record = plan.append_child("record");
  Set(record, "home", id);
  Set(record, "guest", FindOpponent(world, club));
  return &BeginContest(world, plan, "", UtcMilliseconds() + kSearch);
}

// A round outside battles gives false. If the battle can no longer be found, it counts as over.
bool IsBattleOver(const World& world, const Round& round) {
  const Contest* battle = round.battleId.empty() ? nullptr : FindContest(world, round.battleId);
  return !round.battleId.empty() && (!battle || battle->IsOver());
}

// A super pass doubles the points of the hole, so a birdie gives 140 instead of 70. Unfinished
// holes give nothing.
int BattlePoints(const Round& round, const HoleCard& hole) {
  if (round.battleId.empty() || !hole.isComplete) return 0;
  return PointsFor(hole.strokes - hole.par) * (round.hasSuperPass ? 2 : 1);
}

// Credits the round to the club the member belongs to now. If that club isn't in the battle,
// nothing is posted.
void PostBattleRound(World& world, const Player& member, const Round& round) {
  const auto club = ClubOf(world, member);
  const Contest* battle = FindContest(world, round.battleId);
  const std::string id = club.attribute("id").value();
  if (!battle || !battle->IsOn() || !PlaysIn(*battle, id)) return;  // too late to count
  Figures figures{};
  long long points = 0;
  for (const HoleCard& card : round.cards) {
    points += BattlePoints(round, card);
    const bool isSaved = card.strokes <= card.par;
    ++figures[0];
    figures[1] += card.HitGreenInRegulation();
    figures[2] += card.strokes < card.par;
    // Adds one per hole, however many shots were played from sand. Par or better counts as saved.
    if (std::ranges::count(card.shots, Surface::Sand, &Shot::from)) ++figures[isSaved ? 3 : 4];
    // Lengths count just for a holed last shot. The points and counts above stand either way.
    if (card.shots.empty() || !card.shots.back().isHoled) continue;
    const auto length = std::llround(card.shots.back().length * 100);
    figures[7] = std::max(figures[7], length);
    // A shot holed from off the green can be the longest holed shot, but mustn't enter the putting
    // figures.
    if (!card.shots.back().IsPutt()) continue;
    figures[5] += length;
    figures[6] = std::max(figures[6], length);
  }
  // Both calls below change the world, so they work from a copy of the id and not through the
  // pointer. The entrant comes first, as its group tells AddFigures which club the card belongs
  // to.
  const std::string battleId = battle->id;
  AddEntrant(world, battleId, member.userId, id);
  PostResult(world, battleId, member.userId, points, CardOf(figures));
}

// ---- Standings
long long BattleSide::Awards() const {
  long long points = 0;
  for (const BattleAward& award : awards) points += award.points;
  return points;
}
long long TopPlayer::Points() const { return std::llround(static_cast<double>(standing.score) * multiplier); }

// The order matters: SideOf supplies scores and figures, awards compare the figures of both sides,
// and the bonus then ranks the players of both clubs together.
BattleState StateOf(const World& world, const Contest& battle) {
  BattleState state{.home = SideOf(world, battle, "home"), .guest = SideOf(world, battle, "guest"), .topTen = {}};
  for (const Award& award : kAwards) {
    GiveAward(state.home, state.guest, award);
    GiveAward(state.guest, state.home, award);
  }
  for (const BattleSide* side : {&state.home, &state.guest}) {
    for (const Standing& standing : side->players) state.topTen.push_back({.standing = standing});
  }
  const auto score = [](const TopPlayer& player) { return player.standing.score; };
  // Must precede the cut to ten and the places, which both take the best scores to be in front.
  std::ranges::sort(state.topTen, std::greater(), score);
  if (state.topTen.size() > kBonusPlaces) state.topTen.resize(kBonusPlaces);
  for (std::size_t i = 0; i < state.topTen.size(); ++i) {
    TopPlayer& player = state.topTen[i];
    player.place =
        i && score(player) == score(state.topTen[i - 1]) ? state.topTen[i - 1].place : static_cast<int>(i) + 1;
    // First place doubles the score, fourth gives 1.7 times and tenth 1.1 times. Players on the
    // same place get the same factor.
    player.multiplier = 2 - 0.1 * (player.place - 1);
    BattleSide& side = player.standing.entrant->group == state.guest.id ? state.guest : state.home;
    // Adds just the extra, as the plain score is already in the side's sum: 400 points in first
    // place become 800, so 400 go to the bonus.
    side.topTen += player.Points() - player.standing.score;
  }
  return state;
}

}  // namespace localserver
