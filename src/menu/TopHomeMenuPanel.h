#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/PlayTween.h"
#include "ui/BasePanel.h"

class ClickListener;

// Between header and footer: the cards of what is on, and the way to play.
class TopHomeMenuPanel final : public BasePanel {
 public:
  void ShowCards();  // those that fit the player and the events of now
  void CheckDevices();
  Ref<ClickListener> CreateClickListener() const;
  Routine InAnimation();
  Routine OutAnimation();

 private:
  Part<PlayTween> playTween{this, "playTween"};
  Part<GameObject> dynamicMenuCardSection{this, "dynamicMenuCardSection"};
  Part<GameObject> swingDeviceCardSection{this, "swingDeviceCardSection"};
  Part<Button> storeCard{this, "storeCard"};
  Part<Button> tournamentCard{this, "tournamentCard"};
  Part<Button> shootoutCard{this, "shootoutCard"};
  Part<Button> clubCard{this, "clubCard"};
  Part<Label> clubFact{this, "clubFact"};
  Part<Button> freeCreditsButton{this, "freeCreditsButton"};
  Part<Button> playButton{this, "playButton"};
};

Ref<TopHomeMenuPanel> CreateNewMenuPanel();
