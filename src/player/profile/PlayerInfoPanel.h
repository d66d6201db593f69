#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "ui/BasePanel.h"

// A card with the signed-in player, for the templates of other screens. Nothing in the game uses it yet.
class PlayerInfoPanel final : public BasePanel {
 public:
  Part<GUIStreamedTexture> profileTexture{this, "profileTexture"};

 private:
  void Created() override;

  Part<GUIStreamedTexture> playerFlagSprite{this, "playerFlagSprite"};
  Part<GameObject> jexFlag{this, "jexFlag"};
  Part<Label> playerNameLabel{this, "playerNameLabel"};
  Part<Label> playerLevelLabel{this, "playerLevelLabel"};
  Part<Label> playerTierLabel{this, "playerTierLabel"};
  Part<Label> playerAVGScoreLabel{this, "playerAVGScoreLabel"};
};
