#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

class ClickListener;
struct PowerUpDef;

// Offers a slower swing meter for one shot. It is a part of the shot set-up panel, which anchors it to the meter.
class PurchaseSlowBoostPanel final : public BasePanel {
 public:
  enum class Mode { Credits, Buy, Use };  // Credits: the player has too few

  void SetMode(Mode to, const PowerUpDef& def);
  void OpenPanel(bool open);
  void Reset();  // closes without animation
  Ref<ClickListener> CreateClickListeners() const;

  Mode mode = Mode::Credits;
  bool isOpen = false;

 private:
  static constexpr int openTweenGroup = 1, closeTweenGroup = 2;

  void Created() override { Reset(); }

  Part<Button> button{this, "button"};
  Part<Label> buttonLabel{this, "buttonLabel"}, priceLabel{this, "priceLabel"};
  Part<GameObject> container{this, "container"}, priceSection{this, "priceSection"};
  Part<PlayTween> tween{this, "tween"};
};
