/*
 * Glides a scroll view to a place: by pages, to a child or to a row of a list. Each way looks up
 * the scroll view, gives up without one, and hands a new local position of its object to
 * `SpringPanel`. Only rows near an end of a list are reached by setting the drag amount instead.
 */
#include "ui/widgets/Scrolling.h"

#include "engine/ui/UiPanel.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/scrolling/SpringPanel.h"

void ScrollGridPages::Adjust(bool forwards) {
  auto* scroll = gameObject->Find<ScrollView>();
  if (!scroll || scroll->IsDragging()) return;
  const auto* spring = gameObject->Find<SpringPanel>();
  const Vector3 now = gameObject->transform.LocalPosition();
  // While a spring is running, the step counts from its target: two quick taps with pages of 500
  // lead 1000 away, wherever the content is by then.
  const Vector3 from = spring && spring->IsEnabled() ? target : now;
  const Vector2 page = scroll->Panel()->ViewSize() * scalar * (forwards ? 1.0F : -1.0F);
  // The content moves against the reading direction: left for the next page across, up for the
  // next page down.
  const Vector2 way = scroll->CanMoveHorizontally() ? Vector2(-page.x, 0) : Vector2(0, page.y);

  // No further than the content reaches: from its first page to its last.
  const Rect content = scroll->Bounds();
  const Vector2 room = glm::max(content.Size() - scroll->Panel()->ViewSize(), Vector2(0)),
                amount = scroll->DragAmount();
  // This is the position at which the first page shows. At x = -300, with a room of 1200 and a
  // drag amount of 0.25, it is 0, so the target is kept between -1200 and 0.
  const Vector2 start = Vector2(now) + Vector2(amount.x * room.x, -amount.y * room.y);
  const Vector2 to = glm::clamp(Vector2(from) + way, start - Vector2(room.x, 0), start + Vector2(0, room.y));
  target = Vector3(to, now.z);
  SpringPanel::Begin(gameObject, target, scroll->dampenStrength);
}

void CenterOnGivenChild::Spring(GameObject* target, const Vector3& to, float strength) {
  auto* scroll = gameObject->FindInParents<ScrollView>();
  centeredObject = scroll ? target : nullptr;
  if (!centeredObject) return;
  const Transform& moved = scroll->gameObject->transform;
  // Both points are brought into the scroll view's own space, so that their difference can be
  // taken from its local position. Axes that can't scroll are left out below.
  Vector3 offset = moved.InverseTransformPoint(target->transform.Position()) - moved.InverseTransformPoint(to);
  if (!scroll->CanMoveHorizontally()) offset.x = 0;
  if (!scroll->CanMoveVertically()) offset.y = 0;
  offset.z = 0;
  SpringPanel::Begin(scroll->gameObject, moved.LocalPosition() - offset, strength);
}
void CenterOnGivenChild::CenterOn(GameObject* target, const Vector3& panelCenter) {
  Spring(target, panelCenter, springStrength);
}
void CenterOnGivenChild::Recenter(GameObject* target) {
  auto* scroll = gameObject->FindInParents<ScrollView>();
  if (!scroll) return;
  // Momentum left from a drag would otherwise keep moving the content while the spring pulls it.
  scroll->ClearMomentum();
  const Vector4 view = scroll->Panel()->FinalClipRegion();
  Spring(target, scroll->gameObject->transform.TransformPoint({view.x, view.y, 0}), 1000);
}

void CenterOnScrollableGridChild::Focus(GameObject* entry, float cellHeight, int position, int max,
                                        float springStrength) {
  auto* scroll = gameObject->Find<ScrollView>();
  if (!scroll || !entry) return;
  // The rows in half a view, rounded up: a view of 500 with cells of 80 gives 4. With a `max` of
  // 20, positions 0 to 3 then go to the start and 17 to 20 to the end.
  const int half = int(std::ceil(scroll->Panel()->ViewSize().y / 2 / cellHeight));
  if (half >= max - half) return;  // the whole list is visible
  if (position < half) return scroll->SetDragAmount(0, 0);
  if (position > max - half) return scroll->SetDragAmount(0, 1);
  const Rect row = Widget::BoundsOf(entry, gameObject);
  const float by = scroll->Panel()->FinalClipRegion().y - row.Center().y;
  SpringPanel::Begin(gameObject, gameObject->transform.LocalPosition() + Vector3(0, by, 0),
                     springStrength > 0 ? springStrength : 8);
}
