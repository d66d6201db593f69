#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

class ClickListener;

class WinnersCircleFAQPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const;

 private:
  void Started() override;

  Part<Button> closeButton{this, "closeButton"};
  Part<TextureWidget> imageTexture{this, "imageTexture"};
  Part<Label> header{this, "header"};
};
Ref<WinnersCircleFAQPanel> CreateWinnersCircleFAQPanel();

// Shown after a miss, with the distance to the prize if it was close. The caller fills in the distance.
// Nothing in the game uses it yet.
class WinnersCircleMissedPanel final : public BasePanel {
 public:
  void Init() { almostMadeItSection->SetActive(false); }
  Routine ShowPanel();

  Part<Label> distanceToPrize{this, "distanceToPrize"}, distance{this, "distance"};
  bool isCloseToPrize = false;

 private:
  Part<GameObject> missedSection{this, "missedSection"}, almostMadeItSection{this, "almostMadeItSection"};
  Part<PlayTween> playTween{this, "playTween"};
};
Ref<WinnersCircleMissedPanel> CreateWinnersCircleMissedPanel();
