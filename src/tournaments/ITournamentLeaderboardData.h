#pragma once
#include <cstdint>
#include <string>

#include "engine/data/Decimal.h"

// A row of a tournament's ranking. Two servers rank tournaments, each with its own kind of record. The servers also
// decide the order, the positions and the ties.
struct ITournamentLeaderboardData {
  virtual ~ITournamentLeaderboardData() = default;

  virtual std::int32_t Position() const = 0;  // from 1
  virtual std::string Username() const = 0;
  virtual std::string UserId() const = 0;
  virtual std::string Country() const = 0;
  virtual std::int32_t Level() const = 0;

  // Returns strokes, hundredths (in a challenge), or a text for players without a score; "-" if the round has no score.
  // Both indices count from 0.
  virtual std::string GetRoundScore(int index, int currentRoundIndex) const = 0;
  virtual std::string FinalScore() const = 0;

  virtual Decimal PayoutPurse() const = 0;       // in credits
  virtual Decimal PrizeDollarValue() const = 0;  // value of prizes in goods
};
