#pragma once
#include "engine/ui/Sprite.h"
#include "engine/ui/templates/TemplateParts.h"

// The club pass that the game is played with, among the player's buffs.
class BuffHeaderCCEntry final : public TemplateParts {
 public:
  void Init();

 private:
  Part<Sprite> passSprite{this, "passSprite"};
};
