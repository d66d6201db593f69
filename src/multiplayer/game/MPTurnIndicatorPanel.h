/*
 * Declares a panel with one player's name and image, and a block of shootout details that is shown
 * only where it applies. Create it with CreateMPTurnIndicatorPanel and run Show, which fills the
 * parts and then plays the tween.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/widgets/TimerLabel.h"

class ProfileImageAndBadgesEntry;
struct Player;

// The banner that tells, on the tee, whose turn it is.
class MPTurnIndicatorPanel final : public BasePanel {
 public:
  // Only declared here, because ProfileImageAndBadgesEntry is still an incomplete type in this
  // header.
  MPTurnIndicatorPanel();
  ~MPTurnIndicatorPanel() override;

  Routine Show(std::shared_ptr<Player> player);  // ends with its animation

 private:
  void ShowShootout(const Player& player);

  Part<Label> nameLabel{this, "nameLabel"};
  Part<GameObject> profileImageLocator{this, "profileImageLocator"};
  Part<ProfileImageAndBadgesEntry> profileImageTemplate{this, "profileImageTemplate"};
  Part<PlayTween> playTween{this, "playTween"};
  Part<GameObject> shootoutsParent{this, "shootoutsParent"};
  Part<Label> shootoutsRoundName{this, "shootoutsRoundName"};
  Part<Label> shootoutsRoundHole{this, "shootoutsRoundHole"};
  Part<TimerLabel> shootoutsRoundEnd{this, "shootoutsRoundEnd"};
};

Ref<MPTurnIndicatorPanel> CreateMPTurnIndicatorPanel();
