#pragma once
#include <functional>

#include "engine/object/Event.h"
#include "engine/object/GameObject.h"

// Moves its object to `target`, slowing down on the way. The visible area of a clipping panel stays in place.
class SpringPanel final : public Component {
 public:
  static SpringPanel* Begin(GameObject* object, const Vector3& position, float strength = 10);

  Vector3 target{0, 0, 0};
  float strength = 10;
  Event<void()> onFinished;

  void Update() override;
};
