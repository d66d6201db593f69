#pragma once
#include "match/Match.h"

// What a game adds when its holes are played and it is level.
enum class Decider {
  None,      // it is a tie
  OneShot,   // from the tee: the closest wins
  FullHole,  // another hole, and another
};

// In what the types of games differ. Sides are numbered, and only those that still play are asked about.
struct GameRules {
  HoleResult (*settleHole)(const Match& match);     // that all have finished
  int (*total)(const Match& match, int side);       // what is shown as the side's total
  std::vector<int> (*leaders)(const Match& match);  // several when they are level
  bool (*isDecided)(const Match& match);            // though holes are left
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

// Who was left alone has won, though they play on, and whatever becomes of that.
inline std::vector<int> WinnersOf(const Match& match) {
  return match.lastSide >= 0 ? std::vector{match.lastSide} : RulesOf(match).leaders(match);
}

// Shared by several of them
int StrokesOf(const Match& match, int side);
int HolesWonBy(const Match& match, int side);
int SkinsWonBy(const Match& match, int side);
int SkinsCarriedOver(const Match& match);  // to the hole that comes
int SkinsLeft(const Match& match);         // of the whole game, that nobody who has stayed has won
std::vector<int> SidesWithFewest(const Match& match, int (*figure)(const Match& match, int side));
std::vector<int> SidesWithMost(const Match& match, int (*figure)(const Match& match, int side));
HoleResult SettleByStrokes(const Match& match);  // the sole lowest score wins the hole
bool IsHoleWon(const Match& match);              // though one of two sides hasn't finished it: it can't even halve it
bool IsFarAhead(const Match& match);             // by more holes than are left
