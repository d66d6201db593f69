#include "play/aim/meter/SwingMeterPanel.h"

#include "core/app/ApplicationLogic.h"
#include "core/events/FallthroughEventManager.h"
#include "debug/panels/SwingMeterDebug.h"
#include "engine/draw/Texture.h"
#include "engine/ui/Label.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/UiInput.h"
#include "play/aim/meter/PalCounter.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/flight/PerfectSwingPanel.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/objects/WorldRenderTexture.h"
#include "state/game/GameLogic.h"
#include "tutorial/state/FTEMode.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateSwingMeterPanel, SwingMeterPanel, "SwingMeterPanel", PixelPerfect)

using SwingMeterLogic::SwingMeterType;

void SwingMeterPanel::Destroyed() {
  if (state == SwingMeterState::SetAccuracy) WorldRenderTexture::Deactivate();
  LeavePressesAnywhere();
  Unsubscribe();
}

void SwingMeterPanel::LateUpdate() {
  KeepLayout();
  if (state == SwingMeterState::SetAccuracy) StepDownSwing();
}

void SwingMeterPanel::Lock() {
  SetInitialState(SwingMeterState::Disable);
  swingMeterCollider->SetEnabled(false);
}
void SwingMeterPanel::Unlock() {
  if (isPractising || GameLogic::IsInAdvancedPuttingView()) return;
  SetInitialState(SwingMeterState::Idle);
  swingMeterCollider->SetEnabled(true);
}
void SwingMeterPanel::SetInitialState(SwingMeterState to) {
  DropDownSwing();
  state = initialState = to;
}

void SwingMeterPanel::Reset() {
  DropDownSwing();
  state = initialState;
  activePressObject = nullptr;
  SwingMeterLogic::SetPower(0);
  HideBarsAndMarkers();
  ShowZones(0);
  LeavePressesAnywhere();
}

// A down-swing that is cut off must not leave the world frozen, nor keep the presses that are meant for the aimer.
void SwingMeterPanel::DropDownSwing() {
  if (state != SwingMeterState::SetAccuracy) return;
  WorldRenderTexture::Deactivate();
  LeavePressesAnywhere();
}

void SwingMeterPanel::HideBarsAndMarkers() {
  for (const auto& sprite : {&spriteBackSwing, &spriteSwing, &powerSetting, &accuracySetting}) {
    (*sprite)->gameObject->SetActive(false);
  }
}

void SwingMeterPanel::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  if (flags == SwingMeterParameters::PuttViewStart) Lock();
  if (flags == SwingMeterParameters::PuttViewEnd) Unlock();
}

void SwingMeterPanel::OnPress(GameObject* object, bool isPressed, SwingMeterType type) {
  if (!isPanelInitialized || (activePressObject && activePressObject != object)) return;
  activePressObject = isPressed ? object : nullptr;
  if (state == SwingMeterState::SetAccuracy && isPressed) {
    SetAccuracy();
  } else if (state == SwingMeterState::SetPower && !isPressed) {
    ReleaseBackSwing();
  } else if (state == SwingMeterState::Idle && isPressed) {
    *SwingMeterLogic::type = type;
    SwingMeterLogic::SwingMeterActive();
    StartBackSwing();
    SwingMeterLogic::SetPower(0);
  }
}
void SwingMeterPanel::OnOwnPress(GameObject* object, bool isPressed) {
  OnPress(object, isPressed, SwingMeterType::Standard);
}

void SwingMeterPanel::StartBackSwing() {
  spriteBackSwing->SetWidth(1);
  spriteBackSwing->gameObject->SetActive(true);
  spriteSwing->gameObject->SetActive(false);
  state = SwingMeterState::SetPower;
}

void SwingMeterPanel::OnDrag(GameObject* object, Vector2 /*delta*/) {
  if (state == SwingMeterState::Disable || state == SwingMeterState::SetAccuracy || activePressObject != object) return;
  SwingMeterLogic::SetPower(SwingMeterRules::PowerFromDrag(UiInput::CurrentTouch().totalDelta, UiInput::DragThreshold(),
                                                           parameters->screenMeterWidthPercent, Screen::Height()));
}

void SwingMeterPanel::SetPowerVisuals() {
  ShowZones(shot->power);
  backSwingWidth = SwingMeterRules::BackSwingWidth(SwingMeterLogic::GetMeterPower(*shot), MeterWidth());
  spriteBackSwing->SetWidth(backSwingWidth);
}

void SwingMeterPanel::ShowZones(float powerPercent) {
  zones = SwingMeterRules::ZonesAt(*parameters, powerPercent, meterType == MeterType::Putt, Screen::Width());
  ShowZone({sweetRegion, sweetRegionLeft, sweetRegionRight}, zones.sweet);
  ShowZone({accurateRegion, accurateRegionLeft, accurateRegionRight}, zones.accurate);
}
void SwingMeterPanel::ShowZone(const Zone& zone, int width) {
  const float center = float(SwingMeterRules::ZoneCenter(MeterWidth()));
  zone.area->SetWidth(width);
  SetX(*zone.area, center);
  SetX(*zone.left, center - float(width) / 2);
  SetX(*zone.right, center + float(width) / 2);
}

void SwingMeterPanel::ReleaseBackSwing() {
  if ((shot->isPreviewShot ? shot->previewPower : shot->power) <= 0) {
    SwingMeterLogic::SwingMeterInactive();
    Reset();
    TellOfShortSwing();
  } else if (shot->isPreviewShot) {
    SwingMeterLogic::SwingMeterPreview();
  } else {
    StartDownSwing();
  }
}

void SwingMeterPanel::TellOfShortSwing() {
  tooShort->PlayForward();
  tooShort->ResetToBeginning();
}

void SwingMeterPanel::StartDownSwing() {
  WorldRenderTexture::Activate();  // a still picture of the world keeps the frames even while the bar runs
  spriteBackSwing->gameObject->SetActive(false);
  spriteSwing->gameObject->SetActive(true);
  powerSetting->gameObject->SetActive(true);
  downSwingStart = 0;
  ShowDownSwing(0);
  FlashEcho(-backSwingWidth, powerSettingColor);
  state = SwingMeterState::SetAccuracy;
  SwingMeterLogic::SwingMeterStartDownSwing();
  TakePressesAnywhere();
}

void SwingMeterPanel::StepDownSwing() {
  downSwingStart += Clock::DeltaTime();
  const float progress = SwingMeterRules::DownSwingProgress(*parameters, float(downSwingStart));
  ShowDownSwing(progress);
  if (progress >= 1) StartPracticeSwing();
}
void SwingMeterPanel::ShowDownSwing(float progress) {
  SetX(*powerSetting, float(-backSwingWidth));
  SetX(*spriteSwing, float(-backSwingWidth));
  spriteSwing->SetWidth(SwingMeterRules::DownSwingWidth(progress, MeterWidth(), backSwingWidth));
}
int SwingMeterPanel::BarEnd() const { return spriteSwing->Width() - backSwingWidth; }

// The tap is judged by the bar that the player has seen, not by the time that has passed since it was drawn.
void SwingMeterPanel::SetAccuracy() {
  WorldRenderTexture::Deactivate();
  const int barEnd = BarEnd();
  if (SwingMeterRules::IsTapTooEarly(barEnd)) return;

  auto tap = SwingMeterRules::JudgeTap(barEnd - SwingMeterRules::ZoneCenter(MeterWidth()), zones);
  if constexpr (ApplicationLogic::isDebugClient) SwingMeterLogic::ForceOutcome(tap);
  const bool isPerfect = tap.region == AccuracyRegion::Center;
  PanelLogic::SetPerfectShotActive(isPerfect);
  SwingMeterLogic::SetAccuracy(tap.accuracy, tap.region);
  if (isPerfect) {
    CreatePerfectSwingPanel()->Init(this);
    parameters->NotifyChanges(SwingMeterParameters::PerfectSwing);
  }
  SetX(*accuracySetting, float(barEnd));
  accuracySetting->gameObject->SetActive(true);
  FlashEcho(barEnd, accuracyColor);

  state = SwingMeterState::Delay;
  LeavePressesAnywhere();
  SwingMeterLogic::SetAccuracy();
  Lock();
}

void SwingMeterPanel::StartPracticeSwing() {
  WorldRenderTexture::Deactivate();
  state = SwingMeterState::Delay;
  Lock();
  isPractising = true;
  SwingMeterLogic::SwingMeterPracticeSwingStart();
  LeavePressesAnywhere();
  onPracticeSwing.Raise();
}
void SwingMeterPanel::OnPracticeEnd() {
  isPractising = false;
  SwingMeterLogic::SwingMeterPracticeSwingComplete();
  SwingMeterLogic::SwingMeterInactive();
  if (!FTEStatusManager::IsFTE()) Unlock();
  Reset();
}

// A player who swings with the slider has their eyes beside the meter: a flash leads them to it.
void SwingMeterPanel::FlashEcho(int x, const Color& color) {
  if (*SwingMeterLogic::type != SwingMeterType::Vertical) return;
  SetX(*powerEcho, float(x));
  powerEcho->SetColor(color);
  powerEcho->gameObject->SetActive(true);
  PlayTweenHelper::PlayGroupOn({Ref<GameObject>(powerEcho->gameObject)}, 0);
}

void SwingMeterPanel::StartPreview() { spriteBackSwing->SetColor(puttPreviewColor); }
void SwingMeterPanel::ResetPreviewMode() {
  spriteBackSwing->SetColor(backSwingColor);
  Reset();
}

// During the down-swing the whole screen is the button. As a fall-through target the meter keeps presses on the course
// from the aimer; those that a widget swallows it hears of from the input itself.
void SwingMeterPanel::TakePressesAnywhere() {
  LeavePressesAnywhere();
  if (auto* fallThrough = FallthroughEventManager::Instance()) {
    fallThrough->AddTarget(
        gameObject, [](std::string_view, const std::any&) { return true; }, 0);
  }
  UiInput::OnPress().Add(this, &SwingMeterPanel::OnPressAnywhere);
}
void SwingMeterPanel::LeavePressesAnywhere() {
  if (auto* fallThrough = FallthroughEventManager::Instance()) fallThrough->RemoveTarget(gameObject);
  UiInput::OnPress().Remove(this, &SwingMeterPanel::OnPressAnywhere);
}
void SwingMeterPanel::OnPressAnywhere(GameObject* /*object*/, bool isPressed) { OnOwnPress(gameObject, isPressed); }
