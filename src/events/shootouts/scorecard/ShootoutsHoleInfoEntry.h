#pragma once
#include "play/game/holeinfo/HoleInfoEntry.h"

// The row of a shootout's game: how far the player is in the round.
class ShootoutsHoleInfoEntry final : public HoleInfoEntry {
 public:
  bool Init(Type current, int holeNumber, int holePar, int holeHandicap, const GameSession& game) override;

 private:
  Part<Label> shootoutsRoundHole{this, "shootoutsRoundHole"};
};
