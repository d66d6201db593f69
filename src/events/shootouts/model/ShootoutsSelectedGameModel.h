#pragma once
#include "net/records/ShootoutData.h"

struct GameSession;

// The round of a shootout that a game is played for, as it stood when the game was chosen. A game may be a part of the
// round: its holes are counted within the round.
struct ShootoutsSelectedGameModel {
  std::string shootoutId, name, theme;
  std::string shootoutBlock;  // which players are put together
  ShootoutData::Round round;
  std::int32_t roundCycle = 0;
  std::int32_t holeCount = 0;         // of this game
  std::int32_t holesPlayedCount = 0;  // of the round, before this game
  DateTime currentPlayablePhaseUtc;   // until then

  std::string GetCurrentRoundName() const;
  std::string GetCurrentRoundHolesString() const;                     // of this game
  std::string GetCurrentRoundHoleString(int currentHole) const;       // from 1 within this game, as are those below
  std::string GetCurrentRoundHoleShortString(int currentHole) const;  // "4/9"
  std::string HoleInRound(const GameSession& game) const;             // the same of the hole that is played
  std::string HoleRange(int currentHole) const;                       // "4-6"
  bool IsLeftUnfinished(const GameSession& game) const;               // None of its holes counts for the round.
  int GetHolesToPlay(const GameSession& game) const;
  std::string GetHolesToPlayString(const GameSession& game) const;
};

// What a game of a shootout carries.
struct InGameShootoutsNavSession {
  ShootoutsSelectedGameModel model;

  const std::string& GetName() const { return model.name; }
  int GetFirstHole() const { return model.holesPlayedCount + 1; }
  int GetLastHole() const { return model.holeCount + model.holesPlayedCount; }
};
