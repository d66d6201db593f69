/*
 * Turns template words into enum values, and applies template settings to a scroll view, an
 * object's scale and the position of a widget. DeviceScrollView takes its settings when it is
 * created, and PositionRelativeToWidget moves its target when it starts. GridScale also listens to
 * ScreenSize and chooses its scale again after a change.
 */
#include "ui/device/DevicePlacing.h"

#include "core/text/Extensions.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/scrolling/ScrollBar.h"
#include "ui/device/DeviceLogic.h"
#include "ui/device/ScreenSize.h"

// The comparison is exact, so "Across" is refused. On failure the target keeps its value.
template <class T>
static bool ReadWord(const std::string& text, T& into, std::initializer_list<std::pair<std::string_view, T>> choices) {
  const auto found = std::ranges::find(choices, text, &std::pair<std::string_view, T>::first);
  if (found == choices.end()) return false;
  into = found->second;
  return true;
}
bool ReadTemplateValue(const std::string& text, ScrollView::Movement& into) {
  using enum ScrollView::Movement;
  return ReadWord(text, into, {{"across", Horizontal}, {"down", Vertical}, {"both", Unrestricted}, {"locked", Custom}});
}
bool ReadTemplateValue(const std::string& text, ScrollView::ShowBars& into) {
  using enum ScrollView::ShowBars;
  return ReadWord(text, into, {{"always", Always}, {"needed", OnlyIfNeeded}, {"dragging", WhenDragging}});
}
namespace MathHelper {
bool ReadTemplateValue(const std::string& text, PositionToThe& into) {
  using enum PositionToThe;
  return ReadWord(text, into, {{"left", Left}, {"right", Right}, {"top", Top}, {"bottom", Bottom}, {"center", Center}});
}
}  // namespace MathHelper

void DeviceScrollView::Created() {
  auto* scrollView = gameObject->Find<ScrollView>();
  if (!scrollView) return;
  const PlatformSettings& settings = DeviceLogic::DeviceEntryPrefab(mobileSettings, desktopSettings);
  scrollView->movement = settings.movement;
  scrollView->showBars = settings.showScrollbars;
  SetScrollBars(settings.movement);
}
static void Drop(Weak<ScrollBar>& bar) {
  if (!bar) return;
  bar->gameObject->SetActive(false);
  // With the reference gone, a later SetScrollBars can't bring the bar back, and dropping it again
  // does nothing.
  bar = nullptr;
}
void DeviceScrollView::SetScrollBars(ScrollView::Movement to) {
  auto* scrollView = gameObject->Find<ScrollView>();
  if (!scrollView) return;
  // Movements other than these two keep both bars.
  if (to == ScrollView::Movement::Vertical) Drop(scrollView->horizontalBar);
  if (to == ScrollView::Movement::Horizontal) Drop(scrollView->verticalBar);
}

void GridScale::Created() {
  SetScale();
  ScreenSize::onChange->Add(this, &GridScale::SetScale);
}
void GridScale::SetScale() {
  const NumberList& ratios = scaleRatios;
  if (ratios.size() < 3) return;
  const float screenRatio = float(Screen::Width()) / float(Screen::Height());
  Vector3 scale(1);
  float narrowest = std::numeric_limits<float>::max();
  for (std::size_t i = 0; i + 2 < ratios.size(); i += 3) {
    // Looks for the smallest listed ratio that is not below the screen's, in whatever order they
    // stand. With "1.4:0.8:0.8 1.9:1:1", a screen of 1.3 passes both and takes 0.8, while 1.6 is
    // beyond 1.4 and takes 1. If the screen is wider than all of them, the scale stays 1. Numbers
    // left over after the last full triple are ignored.
    if (ratios[i] >= narrowest || FloatExtension::LessThan(ratios[i], screenRatio)) continue;
    narrowest = ratios[i];
    scale = {ratios[i + 1], ratios[i + 2], 1};
  }
  gameObject->transform.SetLocalScale(scale);
}

void PositionRelativeToWidget::Started() {
  using enum MathHelper::PositionToThe;
  // The center is on no side of the source, so the target stays where it is.
  if (position == Center) return;
  if (UiPanel* panel = sourceWidget->Panel()) panel->Refresh();  // updates the widgets' sizes
  const auto place = position == Left || position == Right ? MathHelper::PositionWidgetRelativeToWidgetHorizontal
                                                           : MathHelper::PositionWidgetRelativeToWidgetVertical;
  const Vector3 beside = place(sourceWidget, targetWidget->gameObject, padding, position);
  // MoveFromPlace takes a distance from the widget's place, not a position: to get to 300 from a
  // place at 100, it needs 200.
  targetWidget->MoveFromPlace(Vector2(beside) - targetWidget->Place());
}
