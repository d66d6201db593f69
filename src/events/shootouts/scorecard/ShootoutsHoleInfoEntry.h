#pragma once
#include "play/game/holeinfo/HoleInfoEntry.h"

// Hole info of a shootout game, with the player's progress in the round.
class ShootoutsHoleInfoEntry final : public HoleInfoEntry {
 public:
  bool Init(Type current, int holeNumber, int holePar, int holeHandicap, const GameSession& game) override;

 private:
  Part<Label> shootoutsRoundHole{this, "shootoutsRoundHole"};
};
