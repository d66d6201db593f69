#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/Tweens.h"
#include "play/shot/MeterSidePanel.h"

class ClickListener;

// The button that takes the last shot back, and the question that it asks first.
class MulliganPanel final : public MeterSidePanel {
 public:
  MulliganPanel() : MeterSidePanel(Side::WithTheMeter) {}

  Ref<ClickListener> CreateClickListener() const;

  // Both functions do nothing while the question is open.
  void ShowMulliganButton();
  void AnimateMulliganOut();

  void ShowConfirmation();  // in place of the button
  void HideConfirmation() { mulliganConfirmationParent->SetActive(false); }
  void HideTooltip() { mulliganTooltip->SetActive(false); }

  Part<Button> mulliganButton{this, "mulliganButton"};
  Part<Button> mulliganTooltipCloseButton{this, "mulliganTooltipCloseButton"};
  Part<Button> mulliganConfirmationYesButton{this, "mulliganConfirmationYesButton"};
  Part<Button> mulliganConfirmationNoButton{this, "mulliganConfirmationNoButton"};

 private:
  void Created() override;
  void OnFaded(Tween* tween);

  Part<GameObject> mulligan{this, "mulligan"};
  Part<GameObject> mulliganConfirmationParent{this, "mulliganConfirmationParent"};
  Part<GameObject> mulliganTooltip{this, "mulliganTooltip"};
  Part<TweenAlpha> mulliganTween{this, "mulliganTween"};
};

Ref<MulliganPanel> CreateMulliganPanel();
