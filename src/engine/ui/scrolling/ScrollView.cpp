#include "engine/ui/scrolling/ScrollView.h"

#include "engine/object/Clock.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/layout/Layout.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "engine/ui/scrolling/ScrollBar.h"
#include "engine/ui/scrolling/SpringPanel.h"
#include "engine/ui/touch/UiInput.h"

static constexpr float friction = 2.6f;  // decay of the momentum, per second

Vector2 ScrollView::Ways() const {
  if (movement == Movement::Custom) return customMovement;
  return {movement != Movement::Vertical, movement != Movement::Horizontal};
}
UiPanel* ScrollView::Panel() const { return gameObject->Find<UiPanel>(); }

bool ScrollView::CanMoveHorizontally() const { return Ways().x != 0; }
bool ScrollView::CanMoveVertically() const { return Ways().y != 0; }

Rect ScrollView::Bounds() {
  const auto* widget = gameObject->Find<Widget>();
  const std::uint32_t version = widget ? widget->LayoutVersion() : 0;
  if (version != 0 && version == boundsVersion) return bounds;
  std::optional<Rect> all;
  for (const auto& child : gameObject->Children()) {
    if (!child->IsActive()) continue;
    const Rect covered = Widget::BoundsOf(child, gameObject);
    if (!covered.IsEmpty()) all = all ? all->Joined(covered) : covered;
  }
  if (!all) {  // the first row will be at the view's upper left
    const Vector4 region = Panel()->ClipRegion();
    const Vector2 upperLeft(region.x - region.z / 2, region.y + region.w / 2);
    all = Rect{upperLeft, upperLeft};
  }
  bounds = *all;
  boundsVersion = version;
  return bounds;
}

static Rect View(const UiPanel& panel) {
  const Vector4 region = panel.FinalClipRegion();
  return Rect::Around(Vector2(region), {region.z, region.w});
}

Vector2 ScrollView::DragAmount() {
  const Rect content = Bounds(), view = View(*Panel());
  const Vector2 room = content.Size() - view.Size();
  return {room.x > 0 ? (view.min.x - content.min.x) / room.x : 0,
          room.y > 0 ? (content.max.y - view.max.y) / room.y : 0};
}
void ScrollView::SetDragAmount(float x, float y, bool updateScrollBars) {
  const Rect content = Bounds(), view = View(*Panel());
  const Vector2 room = glm::max(content.Size() - view.Size(), Vector2(0));
  const Vector2 by = Vector2(view.min.x, view.max.y) - Vector2(content.min.x + room.x * x, content.max.y - room.y * y);
  MoveRelative({CanMoveHorizontally() ? by.x : 0, CanMoveVertically() ? by.y : 0, 0});
  if (updateScrollBars) UpdateScrollBars();
}
void ScrollView::ResetPosition() {
  ClearMomentum();
  if (auto* spring = gameObject->Find<SpringPanel>()) spring->SetEnabled(false);
  SetDragAmount(0, 0);
}
void ScrollView::MoveRelative(const Vector3& by) {
  // Before the first layout there is no position to change; the layout would take a new one as set by code.
  const auto* widget = gameObject->Find<Widget>();
  if (widget && widget->FindPlacing() && widget->LayoutVersion() == 0) return;
  UiPanel* panel = Panel();
  gameObject->transform.SetLocalPosition(gameObject->transform.LocalPosition() + by);
  panel->SetClipOffset(panel->ClipOffset() - Vector2(by));
}

// Content smaller than the view stays at its upper left.
Vector2 ScrollView::Overshoot(const Vector2& moved) {
  const Rect content = Bounds(), view = View(*Panel()).Moved(-moved);
  Vector2 by(0);
  if (CanMoveHorizontally()) {
    if (content.min.x > view.min.x || content.Width() <= view.Width()) {
      by.x = view.min.x - content.min.x;
    } else if (content.max.x < view.max.x) {
      by.x = view.max.x - content.max.x;
    }
  }
  if (CanMoveVertically()) {
    if (content.max.y < view.max.y || content.Height() <= view.Height()) {
      by.y = view.max.y - content.max.y;
    } else if (content.min.y > view.min.y) {
      by.y = view.min.y - content.min.y;
    }
  }
  return by;
}
bool ScrollView::RestrictWithinBounds(bool instant, bool horizontally, bool vertically) {
  // The spring needs a target position, and a new view has no position before its first layout.
  if (!instant && Overshoot() != Vector2(0)) Layout::Run();
  const Vector2 by = Overshoot() * Vector2(horizontally, vertically);
  if (glm::length(by) < 0.1f) return false;
  if (instant) {
    MoveRelative({by, 0});
    ClearMomentum();
  } else {
    SpringPanel::Begin(gameObject, gameObject->transform.LocalPosition() + Vector3(by, 0), dampenStrength);
  }
  return true;
}

Vector2 ScrollView::WayLeft() const {
  const auto* spring = gameObject->Find<SpringPanel>();
  if (spring && spring->IsEnabled()) return spring->target - gameObject->transform.LocalPosition();
  return momentum / friction;
}

void ScrollView::StartDrag() {
  ClearMomentum();
  if (auto* spring = gameObject->Find<SpringPanel>()) spring->SetEnabled(false);
  dragging = true;
  dragged = Vector2(0);
  onDragStarted.Raise();
  const UiInput::UiTouch& touch = UiInput::CurrentTouch();
  if (!smoothDragStart) Drag(touch.totalDelta - touch.delta);
}

void ScrollView::Drag(const Vector2& by) {
  const UiRoot* root = UiRoot::Above(gameObject);
  const Vector2 view = Panel()->ViewSize();
  if (disableDragIfFits && Bounds().Width() <= view.x && Bounds().Height() <= view.y) return;
  Vector2 way = by * (root ? root->UnitsPerPixel() : 1.0f) * Ways();
  dragged += way;
  const Vector2 over = iOSDragEmulation ? Overshoot() : Vector2(0);
  for (int axis = 0; axis < 2; ++axis) {
    if (over[axis] != 0 && way[axis] * over[axis] < 0) {
      way[axis] *= 0.5f * std::max(0.0f, 1 - std::abs(over[axis]) / std::max(view[axis] * 0.4f, 1.0f));
    }
  }
  MoveRelative({way, 0});
}
void ScrollView::EndDrag() {
  constexpr float usualMomentum = 35;
  dragging = false;
  momentum *= dragEffect == DragEffect::None ? 0 : momentumAmount / usualMomentum;
  onDragFinished.Raise();
}

void ScrollView::GlideTo(const Vector2& by, float strength) {
  ClearMomentum();
  SpringPanel::Begin(gameObject, gameObject->transform.LocalPosition() + Vector3(by + Overshoot(by), 0), strength);
}

// A snapping list inside a row doesn't count.
CenterOnChild* ScrollView::FindSnapping() const {
  auto* snapping = gameObject->FindInChildren<CenterOnChild>();
  return snapping && snapping->gameObject->FindInParents<ScrollView>() == this ? snapping : nullptr;
}

void ScrollView::Turn(float notches) {
  if (HoldsStill()) return;
  if (auto* snapping = FindSnapping()) {           // row by row
    const float turned = unusedNotches + notches;  // fast wheels report several notches at once, touch pads fractions
    const int rows = int(turned);
    unusedNotches = turned - float(rows);
    if (rows != 0) snapping->Step(-rows);
    return;
  }
  const float by = 100 * notches;
  GlideTo(WayLeft() + (movement == Movement::Horizontal ? Vector2(by, 0) : Vector2(0, -by)), 18);
}

bool ScrollView::IsInView(const GameObject* row) const {
  return View(*Panel()).Contains(Widget::BoundsOf(row, gameObject).Center());
}
bool ScrollView::IsAtEnd() {
  constexpr float hardlyAnything = 24;
  return View(*Panel()).min.y - Bounds().min.y < hardlyAnything;
}
void ScrollView::Reveal(GameObject* row) {
  auto* snapping = HoldsStill() ? nullptr : FindSnapping();
  for (GameObject* above = snapping ? row : nullptr; above; above = above->Parent()) {
    if (above->Parent() == snapping->gameObject) return snapping->CenterOn(above);
  }
  const Rect place = Widget::BoundsOf(row, gameObject), view = View(*Panel());
  Vector2 by(0);
  for (int axis = 0; axis < 2; ++axis) {
    const float margin = view.Size()[axis] * 0.1f;
    if (place.min[axis] < view.min[axis]) by[axis] = view.min[axis] - place.min[axis] + margin;
    if (place.max[axis] > view.max[axis]) by[axis] = view.max[axis] - place.max[axis] - margin;
  }
  by *= Vector2(CanMoveHorizontally(), CanMoveVertically());
  if (by != Vector2(0)) GlideTo(by, 14);
}
void ScrollView::Center(const GameObject* row) {
  const Vector2 by = View(*Panel()).Center() - Widget::BoundsOf(row, gameObject).Center();
  GlideTo(by * Vector2(CanMoveHorizontally(), CanMoveVertically()), 8);
}

void ScrollView::LateUpdate() {
  const auto passed = float(Clock::UnscaledDeltaTime());
  if (dragging) {
    // The finger's speed is smoothed, so that a jerk in the last frame doesn't decide.
    if (passed > 0) momentum = glm::mix(momentum, Vector3(dragged / passed, 0), 0.35f);
    dragged = Vector2(0);
  } else if (momentum != Vector3(0)) {
    MoveRelative(momentum * passed);
    const Vector2 over = Overshoot();
    momentum *= std::exp(-passed * (over == Vector2(0) ? friction : 18.0f));
    if (glm::length(momentum) < 12) ClearMomentum();
  }
  if (!dragging && momentum == Vector3(0) && restrictWithinPanel) {
    const auto* spring = gameObject->Find<SpringPanel>();
    if (!spring || !spring->IsEnabled()) RestrictWithinBounds(dragEffect != DragEffect::MomentumAndSpring);
  }
  ShowScrollBars(dragging || momentum != Vector3(0));
}

void ScrollView::Connect(ScrollBar* bar) {
  (bar->IsUpright() ? verticalBar : horizontalBar) = bar;
  bar->onChange.Add(this, [this](ScrollBar* moved) {
    ClearMomentum();
    const Vector2 now = DragAmount();
    const bool upright = moved == static_cast<ScrollBar*>(verticalBar);
    SetDragAmount(upright ? now.x : moved->Value(), upright ? moved->Value() : now.y, false);
  });
}
void ScrollView::UpdateScrollBars() {
  if (!horizontalBar && !verticalBar) return;
  const Vector2 amount = DragAmount(), content = Bounds().Size(), view = Panel()->ViewSize();
  if (horizontalBar) horizontalBar->Show(amount.x, content.x > 0 ? view.x / content.x : 1);
  if (verticalBar) verticalBar->Show(amount.y, content.y > 0 ? view.y / content.y : 1);
}
void ScrollView::ShowScrollBars(bool moving) {
  UpdateScrollBars();
  for (ScrollBar* bar : {static_cast<ScrollBar*>(horizontalBar), static_cast<ScrollBar*>(verticalBar)}) {
    if (!bar) continue;
    const bool needed = bar->Size() < 0.999f;
    const bool shown = showBars == ShowBars::Always || (needed && (showBars == ShowBars::OnlyIfNeeded || moving));
    bar->Fade(shown);
  }
}
