/*
 * Draws the hints over the swing meter as a small state machine. Pulling the slider moves it
 * between Pressed and Target, the start of the swing puts it into SetAccuracy, and Reset returns
 * it to Off. Draw switches the parts that belong to a state, while LateUpdate keeps the circles on
 * the slider as it changes size. A miss shows its message for two seconds, asks the owner for an
 * idle meter and then resets the panel. Putting uses the same states with other labels and an
 * additional glow on the meter.
 */
#include "tutorial/training/swing/FTEFirstShotPanel.h"

#include <cmath>

#include "core/strings/LocalizationLogic.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Format.h"
#include "engine/draw/Camera.h"
#include "engine/sound/SoundSource.h"
#include "play/aim/SwingTypeDef.h"
#include "play/aim/meter/SwingMeterCommand.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterInteractionPanel.h"
#include "play/shot/ShotParameters.h"
#include "play/world/camera/GameCamera.h"
#include "state/game/GameLogic.h"
#include "tutorial/state/FTEMode.h"
#include "tutorial/training/Markers.h"

PANEL(CreateFTEFirstShotPanel, FTEFirstShotPanel, "FTEFirstShotPanel", BaseWidth)

static constexpr float targetPower = 80;  // per cent; from here on the target counts as reached
static bool IsPutting() { return FTEStatusManager::CurrentMode() == FTEStatusManager::FTEMode::Putting; }

void FTEFirstShotPanel::Init(SwingMeterCommand* meterCommand) {
  swingMeterCommand = meterCommand;
  if (GameCamera* camera = GameCamera::Instance()) {
    constexpr float grey = 0.63F;
    camera->gameObject->Find<Camera>()->background = {grey, grey, grey, 1};
  }
  tapAnywhereBalloon->SetActive(true);
  Draw(SliderState::Off);
  LocalizationLogic::SetTapOrClick(tapAnyWhereLabel, ZuzuStrings::TapAnywhere());
  LocalizationLogic::SetTapOrClick(tapWhenHereLabel, ZuzuStrings::TapWhenHere());
  LocalizationLogic::SetTapOrClick(tapAnyWhereMeter, ZuzuStrings::TapAnywhereWhenMeter());
  LocalizationLogic::SetTapOrClick(tapAnyWherePutterLabel, ZuzuStrings::TapToHitBall());
}

// The slider changes its size when the player pulls it.
void FTEFirstShotPanel::LateUpdate() {
  // There is no meter before Init, and during the tap the circles are hidden, so placing them
  // would be wasted.
  if (swingMeterCommand && slider != SliderState::SetAccuracy) PlaceCircles();
}

// The first putt is ten feet long, however far the slider reaches.
void FTEFirstShotPanel::PlaceCircles() {
  const SwingMeterInteractionPanel& pull = *swingMeterCommand->swingMeterInteractionPanel;
  const Vector3 low = pull.SwingMeterLowerLocation(), high = pull.SwingMeterUpperLocation();
  float share = 1;
  if (const SwingTypeDef* strength = SwingMeterLogic::FindPuttStrength(GameLogic::ActiveShot());
      strength && IsPutting()) {
    constexpr float puttLength = 10;
    // A strength of 20 feet gives 10 / 20 = 0.5, so the target lies halfway up the slider. For
    // strengths under ten feet the maximum keeps the share at 1, and the target never leaves the
    // slider. A full swing also keeps 1.
    share = puttLength / std::max(float(strength->feet), puttLength);
  }
  Markers::MoveTo(*lowerCircle, low);
  Markers::MoveTo(*upperCircle, glm::mix(low, high, share));
  // The glow shares the target's position, because it lights up the same circle once the target is
  // reached.
  Markers::MoveTo(*glowingCircle, glm::mix(low, high, share));
}

void FTEFirstShotPanel::Draw(SliderState to) {
  slider = to;
  switch (to) {
    case SliderState::Off:
      // Also turns the cover gradient off, so it must run before the gradient is switched on
      // below.
      ClearForTrajectory();
      swingPowerBalloon->gameObject->SetActive(false);
      glowingCircle->gameObject->SetActive(false);
      StopAskingForTap();
      coverGradient->SetActive(true);
      tooEarlyTween->PlayReverse();
      upperCircle->gameObject->SetActive(false);
      lowerCircle->gameObject->SetActive(true);
      break;
    case SliderState::Pressed:
      // Takes back the highlight when the player lets the slider drop from Target to below it.
      targetGlowingCircle->PlayReverse();
      glowingCircle->gameObject->SetActive(true);
      upperCircle->gameObject->SetActive(true);
      lowerCircle->gameObject->SetActive(false);
      if (IsPutting()) swingMeterCommand->PlayPowerGlowEffect(false);
      break;
    case SliderState::Target:
      // SetPowerVisuals enters this state only when the limit is crossed, so the sound plays once
      // per crossing and not on every power update.
      targetHitSound->Play();
      if (IsPutting()) swingMeterCommand->PlayPowerGlowEffect(true);
      targetGlowingCircle->PlayForward();
      break;
    case SliderState::SetAccuracy: break;
  }
}

void FTEFirstShotPanel::SwingMeterActive() { Draw(SliderState::Pressed); }

void FTEFirstShotPanel::SetPowerVisuals(float ofTarget, float onMeter) {
  // Once the swing has started, late power updates must not bring the balloon and circles back.
  if (slider == SliderState::SetAccuracy) return;
  // With the limit at 80, a rise from 79 to 80 draws Target and a fall back to 79 draws Pressed.
  // Updates on the same side of the limit draw nothing new.
  if (ofTarget >= targetPower && slider != SliderState::Target) {
    Draw(SliderState::Target);
  } else if (ofTarget < targetPower && slider == SliderState::Target) {
    Draw(SliderState::Pressed);
  }
  const bool isPulled = slider != SliderState::Off;
  swingPowerBalloon->gameObject->SetActive(isPulled);
  if (!isPulled) return;
  // Rounded up, so 42.1 is shown as 43%.
  shotPercentage->SetText(std::to_string(int(std::ceil(onMeter))) + "%");
  Markers::MoveToScreen(*swingPowerBalloon,
                        swingMeterCommand->swingMeterPanel->display->PowerLabelPositionWorldSpace());
}

void FTEFirstShotPanel::StartSwing() {
  tapAnyWhereTween->PlayForward();
  Swing();
}
// Leaves out the tween of StartSwing, as putting has its own label for the tap.
void FTEFirstShotPanel::StartPuttSwing() { Swing(); }

void FTEFirstShotPanel::Swing() {
  Markers::MoveToScreen(*aimHereBalloon, swingMeterCommand->swingMeterPanel->display->CenterRegionWorldSpace());
  coverGradient->SetActive(false);
  swingPowerBalloon->gameObject->SetActive(false);
  glowingCircle->gameObject->SetActive(false);
  upperCircle->gameObject->SetActive(false);
  tapAnyWhereLabel->gameObject->SetActive(!IsPutting());
  // The parent is switched, not just the label, so whatever else it holds appears and disappears
  // with the text.
  tapAnyWherePutterLabel->gameObject->Parent()->SetActive(IsPutting());
  aimHereBalloon->gameObject->SetActive(true);
  // Draws nothing itself, but the state stops LateUpdate and SetPowerVisuals until the next Reset
  // or pull.
  Draw(SliderState::SetAccuracy);
}

void FTEFirstShotPanel::StopAskingForTap() {
  tapAnyWhereTween->PlayReverse();
  tapAnyWherePutterLabel->gameObject->Parent()->SetActive(false);
}

void FTEFirstShotPanel::ClearForTrajectory() {
  coverGradient->SetActive(false);
  for (const Widget* balloon : {&*aBitEarlyBalloon, &*aBitLateBalloon, &*aimHereBalloon}) {
    balloon->gameObject->SetActive(false);
  }
  excellentBalloon->SetActive(false);
  goodSwingBalloon->SetActive(false);
}

void FTEFirstShotPanel::MissedLeft() {
  // Played only for early taps; Draw reverses it when the slider goes back to Off.
  tooEarlyTween->PlayForward();
  ShowMiss("fteEarly", *aBitEarlyBalloon, swingMeterCommand->swingMeterPanel->display->TooEarlySwingWorldSpace());
}
void FTEFirstShotPanel::MissedRight() {
  ShowMiss("fteLate", *aBitLateBalloon, swingMeterCommand->swingMeterPanel->display->TooLateSwingWorldSpace());
}
void FTEFirstShotPanel::ShowMiss(const char* word, Widget& balloon, const Vector3& pixel) {
  // The word is looked up by its key and put into the translated sentence, so both parts follow
  // the player's language.
  missMessage->SetText(Format(StringTable::GetString("fteTryAgain"), {StringTable::GetString(word)}));
  Markers::MoveToScreen(balloon, pixel);
  balloon.gameObject->SetActive(true);
  StartRoutine(ForgetMiss());
}
Routine FTEFirstShotPanel::ForgetMiss() {
  aimHereBalloon->gameObject->SetActive(false);
  tapAnyWhereTween->PlayReverse();
  co_await Seconds(2);
  // Raised before Reset, so the owner has dealt with the meter by the time the hints start over.
  onStateChange.Raise(SwingMeterPanel::SwingMeterState::Idle);
  Reset();
}

void FTEFirstShotPanel::Reset() {
  Draw(SliderState::Off);
  // Raised last, so listeners already find the slider Off.
  onReset.Raise();
}
