/*
 * Shows a score as text in the world, turned to the camera and scaled to its depth. The owner
 * first moves the object to its place, then calls DisplayScore, which fits it to the view before
 * it starts the animation. With a multiplier, a routine swaps the base points for the full score a
 * moment later, and ResetDisplay stops that routine and hides both variants.
 */
#include "venue/scene/VelMoraScoreDisplay.h"

#include "core/strings/StringTable.h"
#include "core/text/Extensions.h"
#include "engine/draw/Camera.h"
#include "engine/object/Waits.h"
#include "engine/scene/Materials.h"
#include "engine/ui/WorldPanel.h"
#include "engine/ui/templates/Template.h"
#include "play/world/camera/GameCamera.h"
#include "ui/tweens/PlayTweenHelper.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"

Ref<VelMoraScoreDisplay> VelMoraScoreDisplay::Create(GameObject* parent) {
  return Ref<VelMoraScoreDisplay>(PartOf<VelMoraScoreDisplay>(Template::Open("VelMora/ScoreDisplay", parent, 1)));
}

void VelMoraScoreDisplay::Created() {
  GameCamera* camera = GameCamera::Instance();
  if (!camera) return;
  gameObject->Add<WorldPanel>(camera->worldCamera, Materials::Load("Materials/AimPanel"));
  camera->onCoverageActivated.Add(this, [this](GameCamera* shown) { UpdateView(shown); });
  ResetDisplay();
}
void VelMoraScoreDisplay::Destroyed() {
  // The subscription refers to this object and must end with it. The camera may already be gone by
  // then.
  if (GameCamera* camera = GameCamera::Instance()) camera->onCoverageActivated.RemoveAll(this);
}

// Keeps the same size on the screen in every view.
bool VelMoraScoreDisplay::UpdateView(GameCamera* camera) {
  // Without a view there is no size to compute; false makes DisplayScore show nothing.
  if (!camera || !camera->activeCoverageDef) return false;
  const CoverageDef& view = *camera->activeCoverageDef;
  gameObject->transform.SetRotation(camera->worldCamera->gameObject->transform.Rotation());
  const float depth = view.GetImagePosition(gameObject->transform.Position()).z;
  const float range = farDistance - nearDistance;
  // Clamped, so depths beyond either distance keep the scale of that end. From 0 to 1000, a depth
  // of 250 gives 0.25, and scales of 1 and 3 then yield 1.5. Equal distances would divide by zero,
  // hence the check.
  const float share = range == 0 ? 0 : std::clamp((depth - nearDistance) / range, 0.0F, 1.0F);
  // Things look smaller in proportion to their depth, and multiplying by the depth cancels that.
  const float size = view.ImageWidthScaleFactor() * std::lerp(float(nearScale), float(farScale), share) * depth /
                     view.cameraPos.distance;
  gameObject->transform.SetLocalScale(Vector3(size));
  return true;
}

void VelMoraScoreDisplay::DisplayScore(int score, int multiplier, const std::string& hexColor) {
  if (!UpdateView(GameCamera::Instance())) return;
  const Color color = HexColorHelper::HexToRGB(hexColor);
  const std::string points = "+" + ToText(score, "N0");
  const bool isBonusScore = multiplier > 1;
  (isBonusScore ? bonusAnimation : scoreAnimation)->SetActive(true);
  (isBonusScore ? scoreBonusLabel : scoreLabel)->SetColor(color);
  if (isBonusScore) {
    const int bonus = VelMoraLogic::HasJustMade15thShot() ? VelMoraLogic::Session()->rules.bonusShotPoints : 0;
    scoreBonusFXLabel->SetText(StringTable::GetFormattedString("quon.xbonus", std::to_string(multiplier)));
    // The score already contains the multiplier and, on the 15th shot, the extra points. A score
    // of 700 with 100 extra and a multiplier of 3 starts as (700 - 100) / 3 = 200 and then changes
    // to 700.
    scoreBonusLabel->SetText("+" + ToText((score - bonus) / multiplier, "N0"));
    doubling = StartRoutine(DoubleScore(points));
  } else {
    scoreLabel->SetText(points);
  }
  PlayTweenHelper::PlayTweenGroup(playTween, 1, true);
}
// The text is taken by value because the routine outlives the caller's string.
Routine VelMoraScoreDisplay::DoubleScore(std::string points) {
  co_await Seconds(0.7);
  scoreBonusLabel->SetText(points);
  PlayTweenHelper::PlayTweenGroup(playTween, 2, true);
}
void VelMoraScoreDisplay::ResetDisplay() {
  // A routine still waiting would otherwise change the label and start its tween after the display
  // was hidden.
  if (doubling) doubling->Stop();
  scoreAnimation->SetActive(false);
  bonusAnimation->SetActive(false);
}
