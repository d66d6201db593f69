/*
 * Binds the parts of a lobby card by name and fills them in one of two ways: from a whole Player,
 * or from a user name alone. The two buttons are public so that the owner can listen to them; the
 * rest is reached through the methods.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/tweens/DynamicColorTween.h"

struct Player;

// Short description of a player in a lobby. Nothing in the game uses it yet.
class GameModePlayerCardEntry final : public TemplateParts {
 public:
  void Init(const Player& player, bool isHost);  // hosts can't be removed
  // Sets the name only. Level, tier and the remove button keep their earlier state, so a card that
  // was filled from another player still shows that player's values.
  void Init(const std::string& username) { playerName->SetText(username); }
  void ChangeColor(const Color& newColor, const Color& gradientColor);

  // The card itself reacts to neither button.
  Part<Button> matchRecordButton{this, "matchRecordButton"};
  Part<Button> removePlayerButton{this, "removePlayerButton"};

 private:
  Part<Label> playerName{this, "playerName"};
  Part<Label> playerLevel{this, "playerLevel"};
  Part<Label> playerTier{this, "playerTier"};
  Part<Label> appendixMessage{this, "appendixMessage"};
  Part<Sprite> backgroundColor{this, "backgroundColor"};
  Part<Sprite> headerColor{this, "headerColor"};
  Part<Sprite> checkmarkIcon{this, "checkmarkIcon"};
  Part<Sprite> statsIcon{this, "statsIcon"};
  Part<Sprite> appendixTimer{this, "appendixTimer"};
  Part<TextureWidget> playerMugShot{this, "playerMugShot"};
  Part<TextureWidget> countryFlag{this, "countryFlag"};
  Part<PlayTween> playTween{this, "playTween"};
  // ChangeColor gives its first colour to this list and its second to gradientTweens. An empty
  // list is simply passed over.
  PartList<DynamicColorTween> colorTweens{this, "colorTweens"};
  PartList<DynamicColorTween> gradientTweens{this, "gradientTweens"};
  Value<int> colorTweenGroup{this, "colorTweenGroup", 33};
};
