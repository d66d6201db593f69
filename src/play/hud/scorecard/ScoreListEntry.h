#pragma once
#include <string>

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

// Common part of the score lists for one player: the name, the flag and the tee.
class ScoreListEntry : public TemplateParts {
 protected:
  void ShowPlayer();
  void ShowTee(const std::string& suffix = {});  // the suffix follows the tee's name

 private:
  Part<Label> playerName{this, "playerName"};
  Part<TextureWidget> flagTexture{this, "flagTexture"};
  Part<Label> teeName{this, "teeName"};
  Part<Sprite> teeColor{this, "teeColor"};
};
