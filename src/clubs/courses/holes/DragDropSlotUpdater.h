#pragma once
#include "engine/object/Event.h"
#include "engine/object/GameObject.h"

// Highlights empty slots while a hole is dragged over them, and reports the drag to the panel. The holes' templates
// have drag="sideways", as vertical movement scrolls their list.
class DragDropSlotUpdater final : public Component {
 public:
  Event<void(GameObject* dragged, Vector2 delta)> onDragSlot;
  Event<void(GameObject* dragged)> onEntryDragged;  // raised when a drag starts

 private:
  void Started() override;
  void LateUpdate() override;
  void OnDragStart(GameObject* object);
  void OnDrag(GameObject* object, Vector2 delta);
  void OnDragOver(GameObject* object, GameObject* dragged);
  void OnDragOut(GameObject* object, GameObject* dragged);

  Weak<GameObject> clearHoverObject, enableHoverObject;  // applied in LateUpdate()
};
