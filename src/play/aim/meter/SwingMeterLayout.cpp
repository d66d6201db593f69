/*
 * Starts the swing meter's panel and lays it out in whole pixels around the zero-power point.
 * `Init` fetches the session's data and starts `StartUp`, which finds the reference bounds and
 * subscribes to the events. `KeepLayout` notices changed bounds or a changed screen width and
 * passes them down through `CalculateSwingMeterSizeAndPosition`, `ChangeMeter` and
 * `SizeComponents`, the last of which sizes the background first, because later steps measure it.
 * A change of club enters this chain at `ChangeMeter`. Changes of aim or putt strength just
 * recalculate the putt band and its marker.
 */
#include "core/logging/DebugUtils.h"
#include "core/util/MathHelper.h"
#include "engine/data/Format.h"
#include "engine/ui/Label.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "play/aim/SwingTypeDef.h"
#include "play/aim/meter/PalCounter.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotParameters.h"
#include "services/ErrorTrackingManager.h"
#include "shop/equipment/ClubDef.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/rules/BallEffects.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "tutorial/state/FTEMode.h"
#include "ui/ClickListener.h"
#include "ui/PanelFactory.h"
#include "ui/UIHelper.h"
#include "ui/device/DeviceLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

// Heights, as shares of the meter's.
namespace meterHeight {
// Shares above 1 reach over the meter's edges: at a height of 50 `proud` gives 62.5, while
// `inside` leaves a rim with 45.
constexpr float inside = 0.9F, bar = 0.22F, tick = 0.8F, proud = 1.25F, proudest = 1.45F;
}

// Both values come from the template and must be read before `SizeComponents` overwrites the
// height. `nativeHeight` is the divisor of `swingMeterHeightRatio`.
void SwingMeterPanel::Created() {
  backSwingColor = spriteBackSwing->Color();
  nativeHeight = background->MakePlacing().height.value;
}

void SwingMeterPanel::Init() {
  shot = GameLogic::ActiveSession().shotParameters;
  parameters = GameLogic::ActiveSession().swingMeterParameters;
  player = PlayerLogic::CurrentPlayer();
  reference = Own(OpenPanel("SwingMeterReference", PanelRoot::BaseWidth));

  // From here on the meter is placed to the pixel, and it shows once that has been done.
  meter->MakePlacing().byCode = true;
  for (const auto& child : meter->gameObject->Children()) child->Find<Widget>()->MakePlacing().byCode = true;
  meter->gameObject->SetActive(false);
  powerEcho->gameObject->Find<TweenAlpha>()->onFinished.Add(this,
                                                            [](Tween* fade) { fade->gameObject->SetActive(false); });
  StartRoutine(StartUp());
}

// Two of these can run at once, one from `Init` and one from `SwingMeterCommand::AbandonSwing`.
// The test for that stands after the wait, since the other one may finish during that frame.
// Nothing below it waits, so the rest runs in one go and the events are subscribed once. A new
// wait further down would break this.
Routine SwingMeterPanel::StartUp() {
  ErrorTrackingManager::LeaveBreadcrumb("SwingMeterPanel: Start()");
  co_await NextFrame();
  if (isPanelInitialized) co_return;  // a second start-up has overtaken this one

  const auto safeArea = DeviceLogic::Safearea();
  const GameObject* bounds = reference->FindChild(safeArea && safeArea->bottom != 0 ? "iosBounds" : "Bounds");
  // Without bounds the start-up still completes, but `KeepLayout` returns early and the meter is
  // never placed or shown by it. The error is logged below.
  if (bounds) meterBounds = bounds->Find<Widget>();
  powerEcho->gameObject->SetActive(false);
  state = initialState;
  ErrorTrackingManager::LeaveBreadcrumb(
      Format("SwingMeterPanel: Start() : Scaled Height: {0}", {MathHelper::ScreenScaleHeight()}));
  HideBarsAndMarkers();
  Subscribe();
  // A swing type without a meter hides the panel, yet the subscriptions above stay in force.
  if (!CurrentSwing().hasMeter) Hide(true);
  SwingMeterLogic::SetSwingPowerFactor(0);
  if (!meterBounds) Log(LogLevel::Error, "Meter bounds is null");

  // Until this is set, the slider refuses presses, so it has to come after `Subscribe`.
  isPanelInitialized = true;
  ErrorTrackingManager::LeaveBreadcrumb("SwingMeterPanel: Start() Completed");
  closeTooltipButton->onClick.Add(this, [this](GameObject*) { PuttToolTipVisibility(false); });
}

// `Init` must have set the shot and the parameters. The player may be null, and then the pals
// aren't updated by player events.
void SwingMeterPanel::Subscribe() {
  if (player) player->onPlayerUpdate.Add(this, &SwingMeterPanel::OnPlayerUpdate);
  shot->onUpdate.Add(this, &SwingMeterPanel::OnShotParameterUpdate);
  PointerEvents* touches = PointerEvents::Of(swingMeterCollider->gameObject);
  touches->onPress.Add(this, &SwingMeterPanel::OnOwnPress);
  touches->onDrag.Add(this, &SwingMeterPanel::OnDrag);
  OptionsLogic::OnPuttingPowerChange->Add(this, &SwingMeterPanel::OnPuttingPowerOptions);
  parameters->onUpdate.Add(this, &SwingMeterPanel::OnSwingMeterUpdate);
}
// Covers the sources that are shared with others. The null tests are for a panel that is destroyed
// before `Init` has set them.
void SwingMeterPanel::Unsubscribe() {
  if (player) player->onPlayerUpdate.RemoveAll(this);
  if (shot) shot->onUpdate.RemoveAll(this);
  if (parameters) parameters->onUpdate.RemoveAll(this);
  OptionsLogic::OnPuttingPowerChange->RemoveAll(this);
}

void SwingMeterPanel::KeepLayout() {
  if (!meterBounds) return;
  const Vector2 place(meterBounds->gameObject->transform.LocalPosition());
  const Vector2 size(meterBounds->Width(), meterBounds->Height());
  // Nothing is done while place, size and screen width are unchanged. The width has to be compared
  // separately, because the meter's width is derived from the screen and not from the bounds.
  if (place == meterBoundsPos && size == meterBoundsSize && Screen::Width() == layoutScreenWidth) return;
  meterBoundsPos = place;
  meterBoundsSize = size;
  layoutScreenWidth = Screen::Width();
  CalculateSwingMeterSizeAndPosition();
}

void SwingMeterPanel::CalculateSwingMeterSizeAndPosition() {
  const UiRoot* root = UiRoot::Above(meterBounds->gameObject);
  swingMeterWidth = Screen::Width() / 2;
  // Bounds 60 pixels high and a template height of 40 give a ratio of 1.5, which `SetSize`
  // multiplies with the template height again.
  swingMeterHeightRatio = UIRootHelper::FromRootToPixelPerfect(root, meterBoundsSize).y / nativeHeight;
  const Vector2 place = UIRootHelper::FromRootToPixelPerfect(root, meterBoundsPos);
  SetXY(*meter, place.x, place.y);
  meter->gameObject->SetActive(true);
  // Despite its name this is a fraction: 640 of 1280 pixels gives 0.5. The slider uses it to work
  // out the length of a full pull, so it must follow each change of the width.
  parameters->screenMeterWidthPercent = float(swingMeterWidth) / float(Screen::Width());
  ChangeMeter();
}

void SwingMeterPanel::ChangeMeter() {
  const auto club = SwingMeterLogic::GetActiveClubDef();
  // Without an active club the meter counts as a normal one. The type decides whether the sweet
  // region is shown, and which pal and preview marker can appear.
  meterType = club && club->clubClass == "P" ? MeterType::Putt : MeterType::Normal;
  for (const auto& sprite : {&sweetRegion, &sweetRegionLeft, &sweetRegionRight}) {
    (*sprite)->gameObject->SetActive(meterType == MeterType::Normal);
  }
  SwingMeterLogic::InitValues();
  SizeComponents();
}

void SwingMeterPanel::SizeComponents() {
  using namespace meterHeight;
  // The regions with width 0 get their real width from `ShowZones` below. The swing bars are cut
  // to 1 pixel, which is why a running swing needs `SetPowerVisuals` afterwards. The putt band's
  // 15 is replaced as soon as `ShowPuttBand` runs.
  const struct {
    Widget& widget;
    int width;
    float height;
  } sizes[]{
      {*background, swingMeterWidth, 1},
      {*centerline, SwingMeterRules::zeroLineWidth, proud},
      {*centerRegion, zones.center, proud},
      {*sweetRegion, 0, inside},
      {*sweetRegionLeft, 2, inside},
      {*sweetRegionRight, 2, inside},
      {*accurateRegion, 0, inside},
      {*accurateRegionLeft, 2, inside},
      {*accurateRegionRight, 2, inside},
      {*spriteBackSwing, 1, inside},
      {*spriteSwing, 1, bar},
      {*powerSetting, 4, proud},
      {*accuracySetting, 4, proudest},
      {*powerEcho, 2, 1},
      {*puttPowerBand, 15, inside},
      {*puttPowerBandGlow, 15, inside},
  };
  for (const auto& [widget, width, height] : sizes) SetSize(widget, width, height);
  SetX(*centerRegion, float(SwingMeterRules::ZoneCenter(MeterWidth())));
  ShowZones(0);
  // The window can change its size in the middle of a swing.
  if (IsSwinging()) SetPowerVisuals();
  PlaceScale();
  PlaceSurroundings();

  UpdatePals();
  OnPuttingPowerOptions();
  // `OnPuttingPowerOptions` returns early for a swing without a meter or a round without a putter,
  // so the band is calculated here in any case. If it has already run, the suited strength is
  // selected and no second notification goes out.
  CalculatePuttPowerBand(true);
}

// The power scale runs from the zero-power point to the left.
void SwingMeterPanel::PlaceScale() {
  static constexpr std::array<int, 11> percents{10, 20, 25, 30, 40, 50, 60, 70, 75, 80, 90};
  // Full power lies half a meter to the left: a width of 800 puts 75 percent at -300 and 100
  // percent at -400. The halving comes first, in integers.
  const auto placeOf = [&](int percent) { return float(-(swingMeterWidth / 2) * percent) / 100; };
  // Ticks and percentages belong together by index, and a list shorter than the other ends the
  // loop.
  for (std::size_t i = 0; i < std::min(markers.size(), percents.size()); ++i) {
    SetSize(*markers[i], 1, percents[i] % 25 == 0 ? 1 : meterHeight::tick);
    SetX(*markers[i], placeOf(percents[i]));
  }
  // Labels stand at the lower edge, at the percentage their text gives. The text must begin with a
  // number, or `std::stoi` throws.
  for (const auto& label : labels) SetXY(*label, placeOf(std::stoi(label->Text())), float(-background->Height() / 2));
  SetX(*maxMeterSprite, placeOf(100));
}

void SwingMeterPanel::PlaceSurroundings() {
  // The background must have its new height by now. With an edge of 20 the touch area below
  // reaches from -60 to 30, so it extends 40 under the meter and 10 above it.
  const float half = float(swingMeterWidth / 2), edge = float(background->Height() / 2);
  for (const auto& object : scaleObjectsForHigherResolutions) {
    object->transform.SetLocalScale({swingMeterHeightRatio, swingMeterHeightRatio, 1});
  }
  SetXY(*pals->gameObject->Find<Widget>(), half, -edge);
  SetXY(*putterTooltip, -half / 2, edge);
  SetXY(*putterTooltipArrow, -half / 2, edge);
  // Sets the marker's height; the next call then changes its x alone.
  SetXY(*puttPreviewMarker, 0, 0);
  SetPuttPreviewMarker();
  // The meter is thinner than a thumb, so the strip below it takes presses too.
  swingMeterCollider->SetArea({{-half, -3 * edge}, {half, 1.5F * edge}});
}

// `flags` is a mask, so one notification can carry several changes. The club comes first, because
// the meter's type and layout affect the steps after it.
void SwingMeterPanel::OnShotParameterUpdate(const ShotParameters&, int flags) {
  using Flags = ShotParameters::EventFlags;
  if (flags & Flags::ClubId) {
    ChangeMeter();
    DisplayPreviewMarker(meterType == MeterType::Putt && shot->previewPower >= 0);
  }
  if (flags & Flags::Power) SetPowerVisuals();
  if (flags & Flags::PuttDefsIndexChange) {
    const auto club = SwingMeterLogic::GetActiveClubDef();
    // With another club this also leaves out the marker and the aim below, even if their flags are
    // set in the same call.
    if (!club || club->type != "P") return;
    // A strength chosen elsewhere must stand, so the band is calculated without selecting one, and
    // later changes of aim don't select one either. The panel's own selection is announced with
    // `PowerBandPuttDefsIndexChange` instead; with this flag it would switch off its own automatic
    // choice.
    CalculatePuttPowerBand(false);
    autoChangePuttBand = false;
  }
  // The marker stands for a power, which lies elsewhere on the meter with another strength.
  if (flags & (Flags::PuttDefsIndexChange | Flags::PowerBandPuttDefsIndexChange)) SetPuttPreviewMarker();
  if (flags & Flags::AimPos) CalculatePuttPowerBand(autoChangePuttBand);
}

void SwingMeterPanel::OnPuttingPowerOptions() {
  if (!CurrentSwing().hasMeter || !GameLogic::Round().hasPutter) return;
  puttPowerBand->gameObject->SetActive(PlayerLogic::DisplayPuttingPower());
  CalculatePuttPowerBand(true);
}

void SwingMeterPanel::CalculatePuttPowerBand(bool autoChangePuttStrength) {
  if (!GameLogic::Round().hasPutter) return ShowPuttBand({});
  const bool isTaught = FTEStatusManager::CurrentMode() == FTEStatusManager::FTEMode::Putting;
  // The putting lesson shows the band even if the player's option is off. Otherwise the band is
  // left as it is.
  if (!PlayerLogic::DisplayPuttingPower() && !isTaught) return;
  // Has to come before the strengths are searched, which needs at least one entry.
  if (shot->puttDefs.empty()) return ShowPuttBand({});

  const float estimate = SwingMeterRules::EstimatePuttFeet(
      shot->startPos, shot->aimPos, GameLogic::Game().GetGreenSpeed(), elevationChangeMultiplierPuttingPower);
  const int suited = int(SwingMeterRules::PuttStrengthFor(estimate, shot->puttDefs));
  if (autoChangePuttStrength && suited != shot->puttDefsIndex) {
    shot->puttDefsIndex = suited;
    shot->NotifyChanges(ShotParameters::EventFlags::PowerBandPuttDefsIndexChange);
  }
  // Read after the possible change above, so that the band is drawn for the strength now selected.
  // It gets half the background's width, because that is the length of the power scale.
  const float feet = float(SwingMeterLogic::FindPuttStrength(*shot)->feet);
  ShowPuttBand(SwingMeterRules::PuttBandFor(estimate, feet, background->Width() / 2));
}

void SwingMeterPanel::ShowPuttBand(const SwingMeterRules::PuttBand& band) {
  // The band stretches to the left from `from`. With 100 and a width of 15 it is placed at -100,
  // while glow and arrow go to its middle, -107.5, which `SetXY` truncates to -107.
  const float middle = -band.from - float(band.width) / 2;
  puttPowerBand->SetWidth(band.width);
  puttPowerBandGlow->SetWidth(band.width);
  SetX(*puttPowerBand, -band.from);
  SetX(*puttPowerBandGlow, middle);
  puttPowerBand->gameObject->SetActive(band.fits);
  if (band.fits) SetX(*putterTooltipArrow, middle);
}

void SwingMeterPanel::PlayPowerBandGlowEffect(bool onTarget) {
  // Off target just the bar's usual color returns; a glow that is already playing isn't stopped.
  spriteBackSwing->SetColor(onTarget ? *fteBackSwingColor : backSwingColor);
  if (!onTarget) return;
  puttPowerBandGlow->gameObject->SetActive(true);
  PlayTweenHelper::PlayGroupOn({Ref<GameObject>(puttPowerBandGlow->gameObject)}, 0);
}

void SwingMeterPanel::PuttToolTipVisibility(bool isVisible) {
  putterTooltip->gameObject->SetActive(isVisible);
  putterTooltipArrow->gameObject->SetActive(isVisible);
}

void SwingMeterPanel::DisplayPreviewMarker(bool isShown) { puttPreviewMarker->gameObject->SetActive(isShown); }
void SwingMeterPanel::SetPuttPreviewMarker() {
  const float power = SwingMeterLogic::GetPreviewMeterPower(*shot);
  SetX(*puttPreviewMarker, float(-SwingMeterRules::BackSwingWidth(power, MeterWidth())));
}

void SwingMeterPanel::OnPlayerUpdate(Player&) { UpdatePals(); }
void SwingMeterPanel::UpdatePals() {
  // `Show` updates the counter and also tells which pal it shows, which the labels below depend
  // on.
  const PalCounter::Pal pal = pals->Show(meterType == MeterType::Putt);
  // The putter pal's help is a finer scale.
  for (const auto& label : labels) {
    label->gameObject->SetActive(pal == PalCounter::Pal::Putter || std::stoi(label->Text()) % 25 == 0);
  }
}

float SwingMeterPanel::MeterWidth() const { return float(swingMeterWidth); }

void SwingMeterPanel::SetSize(Widget& widget, int width, float heightShare) const {
  // The first two factors give the meter's height in pixels: 40 * 1.5 = 60, of which a share of
  // 0.9 is 54.
  const int height = SwingMeterRules::EvenSize(nativeHeight * swingMeterHeightRatio * heightShare);
  widget.MakePlacing().width = {Length::Kind::Fixed, float(width)};
  widget.MakePlacing().height = {Length::Kind::Fixed, float(height)};
  widget.SetSize(width, height);
}
void SwingMeterPanel::SetX(Widget& widget, float x) {
  SetXY(widget, x, widget.gameObject->transform.LocalPosition().y);
}
void SwingMeterPanel::SetXY(Widget& widget, float x, float y) {
  // The widget is moved by the difference to its present place, so repeating a call with the same
  // values doesn't shift it. Fractions are cut towards zero.
  widget.MoveFromPlace(Vector2(std::trunc(x), std::trunc(y)) - widget.Place());
}

Vector3 SwingMeterPanel::OnScreen(const Widget& widget, const Vector3& point) const {
  return UiCamera::FindForLayer(gameObject->layer)->WorldToScreen(widget.gameObject->transform.TransformPoint(point));
}
float SwingMeterPanel::CenterLineY() const {
  return meter->gameObject->transform.LocalPosition().y + centerline->gameObject->transform.LocalScale().y / 2;
}
Vector3 SwingMeterPanel::CenterRegionWorldSpace() const { return OnScreen(*centerRegion); }
// The downswing comes from the left, so a tap before this edge is too early and one past the right
// edge too late.
Vector3 SwingMeterPanel::TooEarlySwingWorldSpace() const { return OnScreen(*accurateRegionLeft); }
Vector3 SwingMeterPanel::TooLateSwingWorldSpace() const { return OnScreen(*accurateRegionRight); }
Vector3 SwingMeterPanel::MaxMeterWorldSpace() const { return OnScreen(*maxMeterSprite); }
Vector3 SwingMeterPanel::PowerLabelPositionWorldSpace() const {
  // One unit left of the backswing bar's end: a bar of 120 gives -121, in the bar's own
  // coordinates.
  return OnScreen(*spriteBackSwing, {-spriteBackSwing->Width() - 1, 0, 0});
}
