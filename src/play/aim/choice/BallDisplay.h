#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/Widget.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/templates/TemplateParts.h"

struct BallSetItem;

// The ball on the shot set-up panel: the ground that it lies on, its wear, its spin and its effect.
class BallDisplay final : public TemplateParts {
 public:
  static const char* LiePicture(std::string_view surfaceClass);  // name of the lie's object; null for an unknown class

  void ShowLie(std::string_view surfaceClass);
  void HideLie();
  void ShowBall(const BallSetItem& ballSet, bool showsWear);
  void ShowSpin(float spinY);
  void ShowEffect();  // the equipped effect, or an empty slot
  void HideEffect();
  void Dim(bool isDimmed);
  void FadeNewBallAlert();

  Part<ProgressBar> ballPointSlider{this, "ballPointSlider"};  // 0 at the bottom of the ball, for the most backspin

 private:
  void Created() override;

  Part<Widget> picture{this, "picture"};  // lie, ball and spin together
  Part<GameObject> surfaceSpriteParent{this, "surfaceSpriteParent"};
  Part<GUIStreamedTexture> ballSprite{this, "ballSprite"};
  Part<GameObject> hitsSection{this, "hitsSection"};
  Part<ProgressBar> hitLevelSlider{this, "hitLevelSlider"};
  Part<GameObject> newBallAlert{this, "newBallAlert"};
  Part<GameObject> effectParent{this, "effectParent"}, emptyEffectParent{this, "emptyEffectParent"};
  Part<TextureWidget> effectLogo{this, "effectLogo"}, noBallEffectTexture{this, "noBallEffectTexture"};
  Part<Label> effectCountLabel{this, "effectCountLabel"};
};
