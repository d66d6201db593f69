#pragma once
#include "net/records/ShootoutData.h"

struct GameSession;

// The shootout round that a game belongs to, as of when the game was chosen. A game may cover only some of the round's
// holes. Hole numbers refer to the round.
struct ShootoutsSelectedGameModel {
  std::string shootoutId, name, theme;
  std::string shootoutBlock;  // only players of the same block are matched
  ShootoutData::Round round;
  std::int32_t roundCycle = 0;
  std::int32_t holeCount = 0;         // of this game
  std::int32_t holesPlayedCount = 0;  // of the round, before this game
  DateTime currentPlayablePhaseUtc;   // end of the playable phase

  std::string GetCurrentRoundName() const;
  std::string GetCurrentRoundHolesString() const;                     // of this game
  std::string GetCurrentRoundHoleString(int currentHole) const;       // counted from 1 within this game, also below
  std::string GetCurrentRoundHoleShortString(int currentHole) const;  // "4/9"
  std::string HoleInRound(const GameSession& game) const;             // the same for the current hole
  std::string HoleRange(int currentHole) const;                       // "4-6"
  bool IsLeftUnfinished(const GameSession& game) const;               // then none of its holes counts for the round
  int GetHolesToPlay(const GameSession& game) const;
  std::string GetHolesToPlayString(const GameSession& game) const;
};

// Shootout data of a game session.
struct InGameShootoutsNavSession {
  ShootoutsSelectedGameModel model;

  const std::string& GetName() const { return model.name; }
  int GetFirstHole() const { return model.holesPlayedCount + 1; }
  int GetLastHole() const { return model.holeCount + model.holesPlayedCount; }
};
