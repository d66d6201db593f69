/*
 * Declares a card with two labels that are filled once, on creation.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

class GameCard final : public TemplateParts {
  void Created() override;

  Part<Label> gameType{this, "gameType"}, holeInfo{this, "holeInfo"};
};
