#include "engine/ui/scrolling/CenterOnChild.h"

#include <algorithm>

#include "engine/ui/UiPanel.h"
#include "engine/ui/Widget.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/scrolling/SpringPanel.h"

static constexpr float edgeMargin = 24;

void CenterOnChild::Started() {
  auto* scroll = gameObject->FindInParents<ScrollView>();
  if (!scroll) return;
  scroll->onDragStarted.Add(this, &CenterOnChild::OnDragStarted);
  scroll->onDragFinished.Add(this, &CenterOnChild::Recenter);
  Recenter();
}

void CenterOnChild::OnDragStarted() {
  dragFrom = gameObject->FindInParents<ScrollView>()->gameObject->transform.LocalPosition();
}

Vector3 CenterOnChild::MiddleOf(const ScrollView& scroll) const {
  const Vector4 region = scroll.Panel()->FinalClipRegion();
  return scroll.gameObject->transform.TransformPoint({region.x, region.y, 0});
}

void CenterOnChild::CenterOn(GameObject* child) {
  auto* scroll = gameObject->FindInParents<ScrollView>();
  if (!scroll) return;
  centered = child;
  if (!child) return;
  scroll->ClearMomentum();
  scroll->restrictWithinPanel = false;  // the first and last row may stand in the middle, too
  const Transform& moved = scroll->gameObject->transform;
  Vector3 offset =
      moved.InverseTransformPoint(child->transform.Position()) - moved.InverseTransformPoint(MiddleOf(*scroll));
  if (keepsViewFilled) {
    const Rect rows = Widget::BoundsOf(gameObject, scroll->gameObject);
    const Vector4 view = scroll->Panel()->FinalClipRegion();
    const float hidden = rows.max.x - rows.min.x - view.z, spare = hidden > 0 ? hidden / 2 + edgeMargin : 0,
                middle = rows.Center().x - view.x;
    offset.x = std::clamp(offset.x, middle - spare, middle + spare);
  }
  if (!scroll->CanMoveHorizontally()) offset.x = 0;
  if (!scroll->CanMoveVertically()) offset.y = 0;
  offset.z = 0;
  auto* spring = SpringPanel::Begin(scroll->gameObject, moved.LocalPosition() - offset, springStrength);
  spring->onFinished.RemoveAll(this);
  spring->onFinished.Add(this, [this] { onFinished.Raise(); });
  onCenter.Raise(child);
}

std::vector<GameObject*> CenterOnChild::Rows() const {
  std::vector<GameObject*> rows;
  for (const auto& child : gameObject->Children()) {
    if (child->IsActive()) rows.push_back(child);
  }
  return rows;
}

GameObject* CenterOnChild::Neighbour(const Vector2& way) const {
  if (nextPageThreshold <= 0 || glm::length(way) < nextPageThreshold) return nullptr;
  const auto rows = Rows();
  const auto from = std::ranges::find(rows, static_cast<GameObject*>(centered));
  const bool forwards = std::abs(way.x) > std::abs(way.y) ? way.x < 0 : way.y > 0;
  if (from == rows.end() || from == (forwards ? rows.end() - 1 : rows.begin())) return nullptr;
  return *(forwards ? from + 1 : from - 1);
}

void CenterOnChild::Step(int by) {
  const auto rows = Rows();
  if (rows.empty()) return;
  const auto from = std::ranges::find(rows, static_cast<GameObject*>(centered));
  const int next = int(from == rows.end() ? 0 : from - rows.begin()) + by;
  CenterOn(rows[std::size_t(std::clamp(next, 0, int(rows.size()) - 1))]);
}

void CenterOnChild::Recenter() {
  auto* scroll = gameObject->FindInParents<ScrollView>();
  if (!scroll) return;
  // Seconds that a swipe's speed counts for. Long lists, such as those of countries and years, are vertical.
  const float rollsFor = scroll->CanMoveVertically() ? 0.5f : 0.2f;
  const Vector3 middle = MiddleOf(*scroll);
  const Vector3 way = scroll->gameObject->transform.LocalPosition() - dragFrom;
  if (GameObject* next = Neighbour(Vector2(way))) return CenterOn(next);
  GameObject* nearest = nullptr;
  float least = 0;
  for (GameObject* child : Rows()) {
    const Transform& moved = scroll->gameObject->transform;
    const float distance =
        glm::distance(moved.InverseTransformPoint(child->transform.Position()) + scroll->Momentum() * rollsFor,
                      moved.InverseTransformPoint(middle));
    if (!nearest || distance < least) nearest = child, least = distance;
  }
  CenterOn(nearest);
}
