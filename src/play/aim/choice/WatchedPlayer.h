#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

struct GameSession;

// The part of the shot set-up panel that shows the player whose turn it is, with a button to the profile.
class WatchedPlayer final : public TemplateParts {
 public:
  void Show(const GameSession& game, bool isTeammate);
  void DisplayProfileTip();
  void OnShowProfile();  // hides the tip

  Part<Button> viewProfileButton{this, "viewProfileButton"};

 private:
  Part<Label> multiplayerViewMessageLabel{this, "multiplayerViewMessageLabel"};
  Part<TextureWidget> opponentProfileTexture{this, "opponentProfileTexture"};
  Part<GameObject> playerProfileMessage{this, "playerProfileMessage"};
  Part<PlayTween> opponentProfileTween{this, "opponentProfileTween"};
};
