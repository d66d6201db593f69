#include "engine/ui/scrolling/SpringPanel.h"

#include "engine/object/Clock.h"
#include "engine/ui/UiPanel.h"

SpringPanel* SpringPanel::Begin(GameObject* object, const Vector3& position, float strength) {
  auto* spring = object->Find<SpringPanel>();
  if (!spring) spring = object->Add<SpringPanel>();
  spring->target = position;
  spring->strength = strength;
  spring->SetEnabled(true);
  return spring;
}

void SpringPanel::Update() {
  const Vector3 before = gameObject->transform.LocalPosition();
  const auto part = float(1 - std::exp(-double(strength) * Clock::UnscaledDeltaTime()));
  Vector3 after = glm::mix(before, target, part);
  const bool arrived = glm::distance(after, target) < 0.5f;
  if (arrived) after = target;
  gameObject->transform.SetLocalPosition(after);
  if (auto* panel = gameObject->Find<UiPanel>(); panel && panel->Clips()) {
    panel->SetClipOffset(panel->ClipOffset() - Vector2(after - before));
  }
  if (!arrived) return;
  SetEnabled(false);
  onFinished.Raise();
}
