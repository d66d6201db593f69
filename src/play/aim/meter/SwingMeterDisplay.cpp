/*
 * Draws the meter in whole pixels, with x = 0 at the zero-power point and power growing to the
 * left, so positions on the power scale are negative. `Begin` hides the meter, `FindReference`
 * picks the widget that determines its place, and `FollowReference` takes over place and height
 * and shows it. `SizeComponents` then fits the parts to that size. During a swing `ShowBackSwing`
 * stores `backSwingWidth`, on which the downswing, the bar's end and the tap mark are based, so it
 * has to come before them.
 */
#include "play/aim/meter/SwingMeterDisplay.h"

#include "engine/ui/Screen.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/motion/Tweens.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "ui/PanelFactory.h"
#include "ui/UIHelper.h"
#include "ui/device/DeviceLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

// Heights, as fractions of the meter's height.
namespace meterHeight {
// Shares above 1 stick out of the meter. At a meter height of 40 the tap mark gets 58 and the
// swing bar 8.8, before `SetSize` turns them into whole pixels.
constexpr float inside = 0.9F, bar = 0.22F, tick = 0.8F, proud = 1.25F, proudest = 1.45F;
}

// The template's color and height are read before code changes them. `nativeHeight` stays the base
// for the scale in `SizeComponents`.
void SwingMeterDisplay::Created() {
  backSwingColor = spriteBackSwing->Color();
  height = nativeHeight = background->MakePlacing().height.value;
}

void SwingMeterDisplay::Begin() {
  gameObject->Find<Widget>()->MakePlacing().byCode = true;
  for (const auto& child : gameObject->Children()) child->Find<Widget>()->MakePlacing().byCode = true;
  gameObject->SetActive(false);
  // The echo switches itself off when its fade ends; `FlashEcho` switches it on again for the next
  // flash.
  powerEcho->gameObject->Find<TweenAlpha>()->onFinished.Add(this,
                                                            [](Tween* fade) { fade->gameObject->SetActive(false); });
  reference = Own(OpenPanel("SwingMeterReference", PanelRoot::BaseWidth));
}

void SwingMeterDisplay::FindReference() {
  // A safe area with a bottom inset selects the bounds made for it. No safe area, or an inset of
  // 0, selects the usual ones.
  const auto safeArea = DeviceLogic::Safearea();
  const GameObject* bounds = reference->FindChild(safeArea && safeArea->bottom != 0 ? "iosBounds" : "Bounds");
  if (!bounds) return Log(LogLevel::Error, "Meter bounds is null");
  meterBounds = bounds->Find<Widget>();
}

// The screen's width is compared too, because the meter's width comes from it and not from the
// bounds. After a true result the parts still have their old sizes until `SizeComponents` runs.
bool SwingMeterDisplay::FollowReference() {
  if (!meterBounds) return false;
  const Vector2 place(meterBounds->gameObject->transform.LocalPosition());
  const Vector2 size(meterBounds->Width(), meterBounds->Height());
  if (place == meterBoundsPos && size == meterBoundsSize && Screen::Width() == layoutScreenWidth) return false;
  meterBoundsPos = place;
  meterBoundsSize = size;
  layoutScreenWidth = Screen::Width();

  const UiRoot* root = UiRoot::Above(meterBounds->gameObject);
  const Vector2 pixel = UIRootHelper::FromRootToPixelPerfect(root, place);
  SetXY(*gameObject->Find<Widget>(), pixel.x, pixel.y);
  // Integer division: a screen 1281 pixels wide gives a meter of 640.
  width = Screen::Width() / 2;
  height = UIRootHelper::FromRootToPixelPerfect(root, size).y;
  gameObject->SetActive(true);
  return true;
}

void SwingMeterDisplay::SizeComponents() {
  using namespace meterHeight;
  // The sweet and accurate regions get just their height here, and their width from `ShowZones`,
  // which therefore has to follow. The bars shrink to 1 pixel, which would spoil a running swing.
  // The center region takes its width from the zones shown last.
  const struct {
    Widget& widget;
    int width;
    float height;
  } sizes[]{
      {*background, width, 1},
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
  };
  for (const auto& [widget, wide, high] : sizes) SetSize(widget, wide, high);
  SetX(*centerRegion, float(SwingMeterRules::ZoneCenter(float(width))));
  const float scale = height / nativeHeight;
  for (const auto& object : scaleObjectsForHigherResolutions) object->transform.SetLocalScale({scale, scale, 1});
  PlaceScale();
}

// The power scale runs from the zero-power point to the left.
void SwingMeterDisplay::PlaceScale() {
  static constexpr std::array<int, 11> percents{10, 20, 25, 30, 40, 50, 60, 70, 75, 80, 90};
  // With a width of 640 the scale is 320 long, so 25 percent lies at -80 and 100 percent at -320,
  // the meter's left end.
  const auto placeOf = [&](int percent) { return float(-(width / 2) * percent) / 100; };
  // Ticks and percentages are paired by index, so the template's list must keep its ascending
  // order. The shorter list sets the limit.
  for (std::size_t i = 0; i < std::min(markers.size(), percents.size()); ++i) {
    SetSize(*markers[i], 1, percents[i] % 25 == 0 ? 1 : meterHeight::tick);
    SetX(*markers[i], placeOf(percents[i]));
  }
  // The text is also the position, so it must begin with a number: `std::stoi` throws otherwise.
  for (const auto& label : labels) SetXY(*label, placeOf(std::stoi(label->Text())), -Edge());
  SetX(*maxMeterSprite, placeOf(100));
}

void SwingMeterDisplay::ShowSweetRegion(bool isShown) {
  for (const auto& sprite : {&sweetRegion, &sweetRegionLeft, &sweetRegionRight}) {
    (*sprite)->gameObject->SetActive(isShown);
  }
}
void SwingMeterDisplay::ShowFineScale(bool isFine) {
  for (const auto& label : labels) label->gameObject->SetActive(isFine || std::stoi(label->Text()) % 25 == 0);
}
void SwingMeterDisplay::ShowPalMark(bool isShown) { palMark->gameObject->SetActive(isShown); }
void SwingMeterDisplay::PlacePalMark(float meterPower) {
  SetXY(*palMark, float(-SwingMeterRules::BackSwingWidth(meterPower, float(width))), 0);
}

// Both regions share one center, and their edge lines stand half a width to each side: a zone of
// 30 has them at 15 left and right of it. The center region isn't touched; it follows at the next
// `SizeComponents`.
void SwingMeterDisplay::ShowZones(const SwingMeterRules::ZoneWidths& widths) {
  zones = widths;
  const float center = float(SwingMeterRules::ZoneCenter(float(width)));
  const auto show = [&](Widget& area, Widget& left, Widget& right, int zoneWidth) {
    area.SetWidth(zoneWidth);
    SetX(area, center);
    SetX(left, center - float(zoneWidth) / 2);
    SetX(right, center + float(zoneWidth) / 2);
  };
  show(*sweetRegion, *sweetRegionLeft, *sweetRegionRight, zones.sweet);
  show(*accurateRegion, *accurateRegionLeft, *accurateRegionRight, zones.accurate);
}

// `backSwingWidth` keeps the previous swing's value until `ShowBackSwing` is called.
void SwingMeterDisplay::StartBackSwing() {
  spriteBackSwing->SetWidth(1);
  spriteBackSwing->gameObject->SetActive(true);
  spriteSwing->gameObject->SetActive(false);
}
void SwingMeterDisplay::ShowBackSwing(float meterPower) {
  backSwingWidth = SwingMeterRules::BackSwingWidth(meterPower, float(width));
  spriteBackSwing->SetWidth(backSwingWidth);
}
void SwingMeterDisplay::ColorBackSwing(BackSwing as) {
  spriteBackSwing->SetColor(as == BackSwing::OnTarget  ? *fteBackSwingColor
                            : as == BackSwing::Preview ? *puttPreviewColor
                                                       : backSwingColor);
}

void SwingMeterDisplay::StartDownSwing() {
  spriteBackSwing->gameObject->SetActive(false);
  spriteSwing->gameObject->SetActive(true);
  powerSetting->gameObject->SetActive(true);
  ShowDownSwing(0);
  FlashEcho(-backSwingWidth, powerSettingColor);
}
// The bar's left end stays at the chosen power while its width grows, so it runs to the right,
// towards zero and past it.
void SwingMeterDisplay::ShowDownSwing(float progress) {
  SetX(*powerSetting, float(-backSwingWidth));
  SetX(*spriteSwing, float(-backSwingWidth));
  spriteSwing->SetWidth(SwingMeterRules::DownSwingWidth(progress, float(width), backSwingWidth));
}
// With a backswing of 200, a bar of 200 ends exactly at 0 and one of 230 ends at 30, right of the
// zero-power point.
int SwingMeterDisplay::BarEnd() const { return spriteSwing->Width() - backSwingWidth; }

void SwingMeterDisplay::ShowTap() {
  SetX(*accuracySetting, float(BarEnd()));
  accuracySetting->gameObject->SetActive(true);
  FlashEcho(BarEnd(), accuracyColor);
}

// Flashes a mark on the meter, because players who swing with the slider are looking beside the meter.
void SwingMeterDisplay::FlashEcho(int x, const Color& color) {
  if (*SwingMeterLogic::type != SwingMeterLogic::SwingMeterType::Vertical) return;
  SetX(*powerEcho, float(x));
  powerEcho->SetColor(color);
  powerEcho->gameObject->SetActive(true);
  PlayTweenHelper::PlayGroupOn({Ref<GameObject>(powerEcho->gameObject)}, 0);
}

// The echo is left out, because it disappears with its own fade.
void SwingMeterDisplay::HideBarsAndMarkers() {
  for (const auto& sprite : {&spriteBackSwing, &spriteSwing, &powerSetting, &accuracySetting}) {
    (*sprite)->gameObject->SetActive(false);
  }
}

void SwingMeterDisplay::SetSize(Widget& widget, int wide, float heightShare) const {
  const int high = SwingMeterRules::EvenSize(height * heightShare);
  widget.MakePlacing().width = {Length::Kind::Fixed, float(wide)};
  widget.MakePlacing().height = {Length::Kind::Fixed, float(high)};
  widget.SetSize(wide, high);
}
void SwingMeterDisplay::SetX(Widget& widget, float x) {
  SetXY(widget, x, widget.gameObject->transform.LocalPosition().y);
}
void SwingMeterDisplay::SetXY(Widget& widget, float x, float y) {
  // `MoveFromPlace` takes an offset, hence the subtraction. Truncation goes towards zero: -80.7
  // becomes -80, and 80.7 becomes 80.
  widget.MoveFromPlace(Vector2(std::trunc(x), std::trunc(y)) - widget.Place());
}

Vector3 SwingMeterDisplay::OnScreen(const Widget& widget, const Vector3& point) const {
  return UiCamera::FindForLayer(gameObject->layer)->WorldToScreen(widget.gameObject->transform.TransformPoint(point));
}
float SwingMeterDisplay::CenterLineY() const {
  return gameObject->transform.LocalPosition().y + centerline->gameObject->transform.LocalScale().y / 2;
}
Vector3 SwingMeterDisplay::CenterRegionWorldSpace() const { return OnScreen(*centerRegion); }
// The bar reaches the accurate region from the left, so its left edge marks the limit for a tap
// that is too early, and its right edge the one for too late.
Vector3 SwingMeterDisplay::TooEarlySwingWorldSpace() const { return OnScreen(*accurateRegionLeft); }
Vector3 SwingMeterDisplay::TooLateSwingWorldSpace() const { return OnScreen(*accurateRegionRight); }
Vector3 SwingMeterDisplay::MaxMeterWorldSpace() const { return OnScreen(*maxMeterSprite); }
Vector3 SwingMeterDisplay::PowerLabelPositionWorldSpace() const {
  // The point lies one unit beyond the bar's left end: -201 for a bar of 200.
  return OnScreen(*spriteBackSwing, {-spriteBackSwing->Width() - 1, 0, 0});
}
