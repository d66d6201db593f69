/*
 * Binds one player's widgets on the scorecard to parts of the template. The owner fills the name,
 * coins and flag directly, while the tee's name and color go through setters.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

// One player's part of the two-player scorecard.
class PlayerMPScores final : public TemplateParts {
 public:
  void SetTeeColor(const Color& color) { teeColor->SetColor(color); }
  void SetTeeName(const std::string& name) { teeName->SetText(name); }

  Part<Label> playerName{this, "playerName"};
  Part<Label> coinsEarned{this, "coinsEarned"};
  Part<TextureWidget> flagTexture{this, "flagTexture"};

 private:
  Part<Label> teeName{this, "teeName"};
  Part<Widget> teeColor{this, "teeColor"};
};
