#pragma once
#include <optional>

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/Widget.h"
#include "engine/ui/templates/TemplateParts.h"

// How the swing slider looks: a button in an upright track, arrows that invite the pull, and the power so far.
class PullSlider final : public TemplateParts {
 public:
  void ShowPressed();
  // Extends the track, once per swing, so that the button can follow the finger up to full power.
  void ShowDragging(float fullPull);
  void ShowPower(float share);
  void ShowReleased();
  void Reset();

  Part<GameObject> track{this, "track"};  // takes the touches
  Part<Widget> button{this, "button"};
  Part<Label> buttonLabel{this, "buttonLabel"};
  Part<GameObject> top{this, "top"};  // where the button stands at full power

 private:
  void Created() override;
  Routine LightArrows();
  Routine FadeLabel();
  void HideArrows();

  Part<GameObject> hint{this, "hint"};      // the arrows at rest
  PartList<Sprite> arrows{this, "arrows"};  // those that light up, from the lowest
  Part<Sprite> sliderFill{this, "sliderFill"};
  Part<GameObject> pulse{this, "pulse"};
  Value<float> arrowsTotalAnimationTime{this, "arrowsTotalAnimationTime", 0.333F};

  float TravelAtRest() const;

  bool isDragging = false;
  std::optional<float> travel;  // the button's way to full power while the track is extended
  int heightAtRest = 0;
};
