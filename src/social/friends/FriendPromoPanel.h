/*
 * Declares a panel that fills itself in Init but leaves the click on its start button to its
 * owner, which decides where the player goes next.
 */
#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// Tells a player without friends what friends are good for.
class FriendPromoPanel final : public BasePanel {
 public:
  void Init();

  Part<Button> startButton{this, "startButton"};

 private:
  Part<GUIStreamedTexture> inviteTexture{this, "inviteTexture"};
  Part<GUIStreamedTexture> playTexture{this, "playTexture"};
  Part<GUIStreamedTexture> giftsTexture{this, "giftsTexture"};
  Part<PlayTween> playTween{this, "playTween"};
};

Ref<FriendPromoPanel> CreateFriendPromoPanel();
