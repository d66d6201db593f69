#pragma once
#include "match/Match.h"

namespace localserver {

// How a tie is decided after the last hole.
enum class Decider {
  None,      // the game ends in a tie
  OneShot,   // one shot from the tee: the closest wins
  FullHole,  // extra holes until one is won
};

// The rules of one type of game. They are called only for sides that still play.
struct GameRules {
  HoleResult (*settleHole)(const Match& match);     // called when the hole is over
  int (*total)(const Match& match, int side);       // what is shown as the side's total
  std::vector<int> (*leaders)(const Match& match);  // several when they are level
  bool (*isDecided)(const Match& match);            // before the last hole is over
  Decider decider = Decider::None;
};

extern const GameRules kStrokePlayRules, kCoinGameRules, kMatchPlayRules, kAlternateShotRules, kSkinsRules;

inline const GameRules& RulesOf(const Match& match) {
  if (match.IsCoinGame()) return kCoinGameRules;
  switch (match.type) {
    case kMatchPlay: return kMatchPlayRules;
    case kAlternateShot: return kAlternateShotRules;
    case kSkins: return kSkinsRules;
    default: return kStrokePlayRules;
  }
}

// The only side left has won, whatever happens while it finishes its shootout holes.
inline std::vector<int> WinnersOf(const Match& match) {
  return match.lastSide >= 0 ? std::vector{match.lastSide} : RulesOf(match).leaders(match);
}

// Shared by several types of games
int StrokesOf(const Match& match, int side);
int HolesWonBy(const Match& match, int side);
int SkinsWonBy(const Match& match, int side);
int SkinsCarriedOver(const Match& match);  // to the next hole
int SkinsLeft(const Match& match);         // in the whole game, without those won by remaining sides
std::vector<int> SidesWithFewest(const Match& match, int (*figure)(const Match& match, int side));
std::vector<int> SidesWithMost(const Match& match, int (*figure)(const Match& match, int side));
HoleResult SettleByStrokes(const Match& match);  // the sole lowest score wins the hole
bool IsHoleWon(const Match& match);              // even if the other side hasn't finished it: a tie is out of reach
bool IsFarAhead(const Match& match);             // by more holes than are left

}  // namespace localserver
