#include "engine/ui/CenterOnChild.h"

#include "engine/ui/ScrollView.h"
#include "engine/ui/SpringPanel.h"

void CenterOnChild::CenterOn(GameObject* child) {
  auto* scroll = gameObject->FindInParents<ScrollView>();
  if (!scroll) return;
  centered = child;
  if (!child) return;
  GameObject* const moved = scroll->gameObject;
  const Vector4 region = scroll->Panel()->FinalClipRegion();
  Vector3 offset = moved->transform.InverseTransformPoint(child->transform.Position()) - Vector3(region.x, region.y, 0);
  if (!scroll->CanMoveHorizontally()) offset.x = 0;
  if (!scroll->CanMoveVertically()) offset.y = 0;
  offset.z = 0;
  auto* spring = SpringPanel::Begin(moved, moved->transform.LocalPosition() - offset, springStrength);
  spring->onFinished.RemoveAll(this);
  spring->onFinished.Add(this, [this] { onFinished.Raise(); });
  onCenter.Raise(child);
}

void CenterOnChild::Recenter() {
  auto* scroll = gameObject->FindInParents<ScrollView>();
  if (!scroll) return;
  const Vector4 region = scroll->Panel()->FinalClipRegion();
  const Vector3 middle = scroll->gameObject->transform.TransformPoint({region.x, region.y, 0});
  GameObject* nearest = nullptr;
  float least = 0;
  for (const auto& child : gameObject->Children()) {
    if (!child->IsActive()) continue;
    const float distance = glm::distance(child->transform.Position(), middle);
    if (!nearest || distance < least) nearest = child, least = distance;
  }
  CenterOn(nearest);
}
