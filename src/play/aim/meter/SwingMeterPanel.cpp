#include "play/aim/meter/SwingMeterPanel.h"

#include "core/app/ApplicationLogic.h"
#include "core/events/FallthroughEventManager.h"
#include "core/util/MathHelper.h"
#include "debug/panels/SwingMeterDebug.h"
#include "engine/data/Format.h"
#include "engine/ui/Screen.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"
#include "play/aim/meter/PalCounter.h"
#include "play/aim/meter/PuttGuide.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/flight/PerfectSwingPanel.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/objects/WorldRenderTexture.h"
#include "services/ErrorTrackingManager.h"
#include "shop/equipment/ClubDef.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTEMode.h"

PANEL(CreateSwingMeterPanel, SwingMeterPanel, "SwingMeterPanel", PixelPerfect)

using SwingMeterLogic::SwingMeterType;

void SwingMeterPanel::Destroyed() {
  if (state == SwingMeterState::SetAccuracy) WorldRenderTexture::Deactivate();
  ReleasePresses();
  if (shot) shot->onUpdate.RemoveAll(this);
  if (parameters) parameters->onUpdate.RemoveAll(this);
}

void SwingMeterPanel::LateUpdate() {
  if (display->FollowReference()) {
    parameters->screenMeterWidthPercent = float(display->Width()) / float(Screen::Width());
    ChangeMeter();
  }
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
  display->HideBarsAndMarkers();
  ShowZones(0);
  ReleasePresses();
}

// A down-swing that is cut off must not leave the world frozen, nor keep the presses that are meant for the aimer.
void SwingMeterPanel::DropDownSwing() {
  if (state != SwingMeterState::SetAccuracy) return;
  WorldRenderTexture::Deactivate();
  ReleasePresses();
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
  display->StartBackSwing();
  state = SwingMeterState::SetPower;
}

void SwingMeterPanel::OnDrag(GameObject* object, Vector2 /*delta*/) {
  if (state == SwingMeterState::Disable || state == SwingMeterState::SetAccuracy || activePressObject != object) return;
  SwingMeterLogic::SetPower(SwingMeterRules::PowerFromDrag(UiInput::CurrentTouch().totalDelta, UiInput::DragThreshold(),
                                                           parameters->screenMeterWidthPercent, Screen::Height()));
}

void SwingMeterPanel::SetPowerVisuals() {
  ShowZones(shot->power);
  display->ShowBackSwing(SwingMeterLogic::GetMeterPower(*shot));
}
void SwingMeterPanel::ShowZones(float powerPercent) {
  const bool isPutt = meterType == MeterType::Putt;
  display->ShowZones(SwingMeterRules::ZonesAt(*parameters, powerPercent, isPutt, Screen::Width()));
}

void SwingMeterPanel::ReleaseBackSwing() {
  if ((shot->isPreviewShot ? shot->previewPower : shot->power) <= 0) {
    SwingMeterLogic::SwingMeterInactive();
    Reset();
    ShowShortSwingHint();
  } else if (shot->isPreviewShot) {
    SwingMeterLogic::SwingMeterPreview();
  } else {
    StartDownSwing();
  }
}

void SwingMeterPanel::ShowShortSwingHint() {
  tooShort->PlayForward();
  tooShort->ResetToBeginning();
}

void SwingMeterPanel::StartDownSwing() {
  WorldRenderTexture::Activate();  // a still picture of the world keeps the frame rate steady during the down-swing
  downSwingStart = 0;
  wasTappedTooEarly = false;
  display->StartDownSwing();
  state = SwingMeterState::SetAccuracy;
  SwingMeterLogic::SwingMeterStartDownSwing();
  CapturePresses();
}

void SwingMeterPanel::StepDownSwing() {
  downSwingStart += Clock::DeltaTime();
  const float progress = SwingMeterRules::DownSwingProgress(*parameters, float(downSwingStart));
  display->ShowDownSwing(progress);
  if (progress >= 1) StartPracticeSwing();
}

// The tap is judged by the bar that the player has seen, not by the time that has passed since it was drawn.
void SwingMeterPanel::SetAccuracy() {
  WorldRenderTexture::Deactivate();
  const int barEnd = display->BarEnd();
  wasTappedTooEarly = SwingMeterRules::IsTapTooEarly(barEnd);
  if (wasTappedTooEarly) return;

  const int center = SwingMeterRules::ZoneCenter(float(display->Width()));
  auto tap = SwingMeterRules::JudgeTap(barEnd - center, display->Zones());
  if constexpr (ApplicationLogic::isDebugClient) SwingMeterLogic::ForceOutcome(tap);
  const bool isPerfect = tap.region == AccuracyRegion::Center;
  PanelLogic::SetPerfectShotActive(isPerfect);
  SwingMeterLogic::SetAccuracy(tap.accuracy, tap.region);
  if (isPerfect) {
    CreatePerfectSwingPanel()->Init(this);
    parameters->NotifyChanges(SwingMeterParameters::PerfectSwing);
  }
  display->ShowTap();

  state = SwingMeterState::Delay;
  ReleasePresses();
  SwingMeterLogic::SetAccuracy();
  Lock();
}

void SwingMeterPanel::StartPracticeSwing() {
  WorldRenderTexture::Deactivate();
  state = SwingMeterState::Delay;
  Lock();
  isPractising = true;
  SwingMeterLogic::SwingMeterPracticeSwingStart();
  ReleasePresses();
  onPracticeSwing.Raise();
}
void SwingMeterPanel::OnPracticeEnd() {
  isPractising = false;
  SwingMeterLogic::SwingMeterPracticeSwingComplete();
  SwingMeterLogic::SwingMeterInactive();
  if (!FTEStatusManager::IsFTE()) Unlock();
  Reset();
}

void SwingMeterPanel::StartPreview() { display->ColorBackSwing(SwingMeterDisplay::BackSwing::Preview); }
void SwingMeterPanel::ResetPreviewMode() {
  display->ColorBackSwing(SwingMeterDisplay::BackSwing::Usual);
  Reset();
}
void SwingMeterPanel::PlayPowerBandGlowEffect(bool onTarget) {
  using enum SwingMeterDisplay::BackSwing;
  display->ColorBackSwing(onTarget ? OnTarget : Usual);
  if (onTarget) putts->PlayGlow();
}

// During the down-swing a press anywhere counts as the tap. As a fall-through target the meter keeps presses on the
// course from the aimer; `UiInput::OnPress` reports those that a widget takes.
void SwingMeterPanel::CapturePresses() {
  ReleasePresses();
  if (auto* fallThrough = FallthroughEventManager::Instance()) {
    fallThrough->AddTarget(gameObject, [](std::string_view, const std::any&) { return true; }, 0);
  }
  UiInput::OnPress().Add(this, &SwingMeterPanel::OnPressAnywhere);
}
void SwingMeterPanel::ReleasePresses() {
  if (auto* fallThrough = FallthroughEventManager::Instance()) fallThrough->RemoveTarget(gameObject);
  UiInput::OnPress().Remove(this, &SwingMeterPanel::OnPressAnywhere);
}
void SwingMeterPanel::OnPressAnywhere(GameObject* /*object*/, bool isPressed) { OnOwnPress(gameObject, isPressed); }

// ---- Start and events

void SwingMeterPanel::Init() {
  shot = GameLogic::ActiveSession().shotParameters;
  parameters = GameLogic::ActiveSession().swingMeterParameters;
  player = PlayerLogic::CurrentPlayer();
  display->Begin();
  putts->Begin(shot);
  StartRoutine(StartUp());
}

Routine SwingMeterPanel::StartUp() {
  ErrorTrackingManager::LeaveBreadcrumb("SwingMeterPanel: Start()");
  co_await NextFrame();
  if (isPanelInitialized) co_return;  // another call has completed the start first

  display->FindReference();
  state = initialState;
  ErrorTrackingManager::LeaveBreadcrumb(
      Format("SwingMeterPanel: Start() : Scaled Height: {0}", {MathHelper::ScreenScaleHeight()}));
  display->HideBarsAndMarkers();
  Subscribe();
  if (!CurrentSwing().hasMeter) Hide(true);
  SwingMeterLogic::SetSwingPowerFactor(0);

  isPanelInitialized = true;
  ErrorTrackingManager::LeaveBreadcrumb("SwingMeterPanel: Start() Completed");
}

void SwingMeterPanel::Subscribe() {
  if (player) player->onPlayerUpdate.Add(this, &SwingMeterPanel::OnPlayerUpdate);
  shot->onUpdate.Add(this, &SwingMeterPanel::OnShotParameterUpdate);
  PointerEvents* touches = PointerEvents::Of(swingMeterCollider->gameObject);
  touches->onPress.Add(this, &SwingMeterPanel::OnOwnPress);
  touches->onDrag.Add(this, &SwingMeterPanel::OnDrag);
  parameters->onUpdate.Add(this, &SwingMeterPanel::OnSwingMeterUpdate);
}

void SwingMeterPanel::ChangeMeter() {
  const auto club = SwingMeterLogic::GetActiveClubDef();
  meterType = club && club->clubClass == "P" ? MeterType::Putt : MeterType::Normal;
  display->ShowSweetRegion(meterType == MeterType::Normal);
  SwingMeterLogic::InitValues();
  SizeComponents();
}

void SwingMeterPanel::SizeComponents() {
  display->SizeComponents();
  ShowZones(0);
  // The window can change its size in the middle of a swing.
  if (IsSwinging()) SetPowerVisuals();
  const float half = float(display->Width() / 2), edge = display->Edge();
  SwingMeterDisplay::SetXY(*pals->gameObject->Find<Widget>(), half, -edge);
  // The meter is thinner than a thumb, so the strip below it takes presses too.
  swingMeterCollider->SetArea({{-half, -3 * edge}, {half, 1.5F * edge}});
  UpdatePals();
  display->PlacePalMark(SwingMeterLogic::PowerToAim(*shot));
  putts->SizeComponents(*display);
}

void SwingMeterPanel::OnShotParameterUpdate(const ShotParameters&, int flags) {
  using Flags = ShotParameters::EventFlags;
  if (flags & Flags::ClubId) {
    ChangeMeter();
    putts->DisplayPreviewMarker(meterType == MeterType::Putt && shot->previewPower >= 0);
  }
  if (flags & (Flags::AimPos | Flags::SwingType)) display->PlacePalMark(SwingMeterLogic::PowerToAim(*shot));
  if (flags & Flags::Power) SetPowerVisuals();
  putts->OnShotParameterUpdate(flags);
}

void SwingMeterPanel::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  if (flags == SwingMeterParameters::PuttViewStart) Lock();
  if (flags == SwingMeterParameters::PuttViewEnd) Unlock();
}

void SwingMeterPanel::OnPlayerUpdate(Player&) { UpdatePals(); }
// The putter pal's help is a finer scale, that of the shot pal a mark at the power that reaches the aim.
void SwingMeterPanel::UpdatePals() {
  const PalCounter::Pal pal = pals->Show(meterType == MeterType::Putt);
  display->ShowFineScale(pal == PalCounter::Pal::Putter);
  display->ShowPalMark(pal == PalCounter::Pal::Shot);
}
