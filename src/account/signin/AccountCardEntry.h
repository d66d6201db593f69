#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

struct PlayerInfoData;

// The card of the player whose account a screen is about.
class AccountCardEntry final : public TemplateParts {
 public:
  void Init();                            // the signed-in player
  void Init(const PlayerInfoData* info);  // null: an empty card

 private:
  void Destroyed() override;

  Part<Label> playerName{this, "playerName"};
  Part<Label> playerTier{this, "playerTier"};
  Part<Label> level{this, "level"};
  Part<Label> score{this, "score", Optional};
  Part<Label> softCurrency{this, "softCurrency"};
  Part<Label> credits{this, "credits"};
  Part<TextureWidget> playerTexture{this, "playerTexture"};
  Part<TextureWidget> playerFlagTexture{this, "playerFlagTexture", Optional};
};
