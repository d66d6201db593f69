#pragma once
#include "contests/Contests.h"
#include "contests/Rules.h"

namespace localserver {

struct HoleCard;
struct Round;

// The clash of all clubs: an event of some days, and in it battles of two clubs for which their members play rounds of
// their own. Both are contests (`contests/README.md`); the record of a battle names the clubs.
extern const ContestRules kClashRules, kBattleRules;

const Contest* FindClash(const World& world, const std::string& id = "");  // by its or a battle's id; empty: current
const Contest* ClashOf(const World& world, const Contest& battle);
const Contest* ClashFor(const World& world, const pugi::xml_node& club);  // current clash; null if the club sits it out
std::vector<const Contest*> BattlesOf(const World& world, const Contest& clash, const std::string& club);
const Contest* FindBattleOf(const World& world, const std::string& club, bool isComing = false);  // on, or still coming
int BattleHours(const Contest& clash);
bool IsTimeForBattle(const Contest& clash);

// Starts a battle against a club of similar level after a short delay. Returns null if the clash ends too soon.
const Contest* AskForBattle(World& world, const pugi::xml_node& club);
bool IsBattleOver(const World& world, const Round& round);   // for which the round was to count
int BattlePoints(const Round& round, const HoleCard& hole);  // 0 outside a battle and before the hole is complete
void PostBattleRound(World& world, const Player& member, const Round& round);

// ---- Standings of a battle
struct BattleAward {
  const char* id = "";
  std::string player;  // empty: the whole club has won it
  int points = 0;
  bool isShared = false;
};
struct BattleSide {
  std::string id;
  pugi::xml_node club, figures;   // `figures`: totals of the members' holes, named as in the client
  std::vector<Standing> players;  // who has played, the best first
  std::vector<BattleAward> awards;
  int members = 0;
  long long score = 0, topTen = 0;  // points from rounds, and the bonus for members among the battle's ten best

  int Percent() const { return members ? static_cast<int>(players.size()) * 100 / members : 0; }
  long long Participation() const { return 2LL * Percent(); }
  long long Awards() const;
  long long Total() const { return score + topTen + Awards() + Participation(); }
};
struct TopPlayer {
  Standing standing;
  int place = 0;
  double multiplier = 1;
  long long Points() const;
};
struct BattleState {
  BattleSide home, guest;
  std::vector<TopPlayer> topTen;

  const BattleSide& Own(const std::string& club) const { return guest.id == club ? guest : home; }
  const BattleSide& Other(const std::string& club) const { return guest.id == club ? home : guest; }
};
BattleState StateOf(const World& world, const Contest& battle);

struct ClashRecord {
  int wins = 0, losses = 0;
  long long score = 0;
};
ClashRecord RecordOf(const World& world, const Contest& clash, const std::string& club);

struct ClashRow {
  std::string id, name;
  int level = 1, place = 0;
  long long score = 0;
};
std::vector<ClashRow> RankClash(const World& world, const Contest& clash);

}  // namespace localserver
