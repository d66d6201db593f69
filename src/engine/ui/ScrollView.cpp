/*
 * Scrolls by moving the view's own object and shifting the panel's clip offset the opposite way,
 * so the window stays in place while the content passes behind it. Positions, limits and scroll
 * bars are worked out anew from two rectangles: the bounds of the active children and the panel's
 * clip region. The object needs a UiPanel, which the methods use without a check.
 */
#include "engine/ui/ScrollView.h"

#include "engine/ui/SpringPanel.h"

UiPanel* ScrollView::Panel() const { return gameObject->Find<UiPanel>(); }
bool ScrollView::CanMoveHorizontally() const {
  return movement == Movement::Horizontal || movement == Movement::Unrestricted;
}
bool ScrollView::CanMoveVertically() const {
  return movement == Movement::Vertical || movement == Movement::Unrestricted;
}

// Starting without a rectangle keeps a default one from being joined in. Without active children
// the result is a default Rect.
Rect ScrollView::Bounds() {
  std::optional<Rect> all;
  for (const auto& child : gameObject->Children()) {
    if (!child->IsActive()) continue;
    const Rect covered = Widget::BoundsOf(child, gameObject);
    all = all ? all->Joined(covered) : covered;
  }
  return all.value_or(Rect());
}
void ScrollView::InvalidateBounds() {}

// The region holds the centre in x and y and the size in z and w.
static Rect View(const UiPanel& panel) {
  const Vector4 region = panel.FinalClipRegion();
  return Rect::Around(Vector2(region), {region.z, region.w});
}

// 0 is the left or top end, 1 the right or bottom. With content 300 wide, a view 100 wide and 50
// units hidden at the left, x is 50 / 200 = 0.25. Content that fits gives 0.
Vector2 ScrollView::DragAmount() const {
  const Rect content = const_cast<ScrollView*>(this)->Bounds(), view = View(*Panel());
  const Vector2 room = content.Size() - view.Size();
  return {room.x > 0 ? (view.min.x - content.min.x) / room.x : 0,
          room.y > 0 ? (content.max.y - view.max.y) / room.y : 0};
}
void ScrollView::SetDragAmount(float x, float y, bool updateScrollBars) {
  const Rect content = Bounds(), view = View(*Panel());
  const Vector2 room = glm::max(content.Size() - view.Size(), Vector2(0));
  // The point of the content that has to come to the view's upper left corner. Y is up, so a
  // larger amount lies lower.
  const Vector2 corner(content.min.x + room.x * x, content.max.y - room.y * y);
  const Vector2 by = Vector2(view.min.x, view.max.y) - corner;
  MoveRelative({CanMoveHorizontally() ? by.x : 0, CanMoveVertically() ? by.y : 0, 0});
  if (updateScrollBars) UpdateScrollBars();
}
void ScrollView::ResetPosition() { SetDragAmount(0, 0); }
void ScrollView::MoveRelative(const Vector3& by) {
  UiPanel* panel = Panel();
  gameObject->transform.SetLocalPosition(gameObject->transform.LocalPosition() + by);
  panel->SetClipOffset(panel->ClipOffset() - Vector2(by));
}
bool ScrollView::RestrictWithinBounds(bool instant, bool horizontally, bool vertically) {
  const Rect content = Bounds(), view = View(*Panel());
  Vector3 by(0);
  // What is smaller than the view stays at its upper left.
  if (horizontally && CanMoveHorizontally()) {
    if (content.min.x > view.min.x || content.Width() < view.Width()) {
      by.x = view.min.x - content.min.x;
    } else if (content.max.x < view.max.x) {
      by.x = view.max.x - content.max.x;
    }
  }
  if (vertically && CanMoveVertically()) {
    if (content.max.y < view.max.y || content.Height() < view.Height()) {
      by.y = view.max.y - content.max.y;
    } else if (content.min.y > view.min.y) {
      by.y = view.min.y - content.min.y;
    }
  }
  // This is the squared length, so a shift shorter than 0.1 counts as within bounds.
  if (glm::dot(by, by) < 0.01f) return false;
  if (instant) {
    MoveRelative(by);
    momentum = Vector3(0);
  } else {
    // The spring takes the position to reach, not the distance to go.
    SpringPanel::Begin(gameObject, gameObject->transform.LocalPosition() + by, dampenStrength);
  }
  return true;
}
void ScrollView::UpdateScrollBars() {
  const Vector2 amount = DragAmount(), content = Bounds().Size(), view = Panel()->ViewSize();
  // A view of 100 on content of 300 gives a share of 0.33. Empty content counts as fully seen, and
  // Set cuts shares above 1.
  if (horizontalBar) horizontalBar->Set(amount.x, content.x > 0 ? view.x / content.x : 1);
  if (verticalBar) verticalBar->Set(amount.y, content.y > 0 ? view.y / content.y : 1);
}
