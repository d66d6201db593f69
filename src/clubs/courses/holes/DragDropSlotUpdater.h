#pragma once
#include "engine/object/Event.h"
#include "engine/object/GameObject.h"

// Keeps the looks of the empty slots right while a hole is dragged over them, and tells the screen of the drag. The
// holes have drag="sideways" in their template: up and down scrolls their list.
class DragDropSlotUpdater final : public Component {
 public:
  Event<void(GameObject* dragged, Vector2 delta)> onDragSlot;
  Event<void(GameObject* dragged)> onEntryDragged;  // it has begun

 private:
  void Started() override;
  void LateUpdate() override;
  void OnDragStart(GameObject* object);
  void OnDrag(GameObject* object, Vector2 delta);
  void OnDragOver(GameObject* object, GameObject* dragged);
  void OnDragOut(GameObject* object, GameObject* dragged);

  Weak<GameObject> clearHoverObject, enableHoverObject;  // to be shown so at the end of the frame
};
