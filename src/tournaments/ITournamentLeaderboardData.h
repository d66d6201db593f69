#pragma once
#include <cstdint>
#include <string>

#include "engine/data/Decimal.h"

// A place in a tournament's ranking, as every board reads it. Two servers rank tournaments, each with a record of its
// own; the order, the places and who shares one are theirs.
struct ITournamentLeaderboardData {
  virtual ~ITournamentLeaderboardData() = default;

  virtual std::int32_t Position() const = 0;  // from 1
  virtual std::string Username() const = 0;
  virtual std::string UserId() const = 0;
  virtual std::string Country() const = 0;
  virtual std::int32_t Level() const = 0;

  // Strokes, hundredths in a challenge, or words for a player without a score. Both indices count from 0; "-" stands
  // for a round that has none.
  virtual std::string GetRoundScore(int index, int currentRoundIndex) const = 0;
  virtual std::string FinalScore() const = 0;

  virtual Decimal PayoutPurse() const = 0;       // in credits
  virtual Decimal PrizeDollarValue() const = 0;  // what goods are worth
};
