#pragma once
#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

// Can be dragged onto other objects: a copy follows the finger and is thrown away on release.
class DragItem final : public Component {
 public:
  enum class Start { AnyWay, Sideways, UpAndDown, AfterHold };
  Start start = Start::AnyWay;  // dragging in another direction scrolls the list
  Weak<Widget> grip;            // dragging this part works in every direction
  bool makesCopy = true;        // false: the object itself is dragged, and returns on release
  double holdSeconds = 0.4;     // for `AfterHold`

  Event<void(DragItem*, GameObject* copy)> onCopy;
  Event<void(DragItem*)> onDragStart;
  Event<void(DragItem*, GameObject* under)> onRelease;  // `under` may be null

  bool IsDragging() const { return bool(moved); }

  void Created() override;
  void Update() override;

 private:
  void OnPress(GameObject* object, bool isDown);
  void OnDragStart(GameObject* object);
  void OnDrag(GameObject* object, Vector2 by);
  void OnDragEnd(GameObject* object);
  void PutDown();
  void Lift();
  void Follow();

  bool pressed = false;
  double pressedAt = 0;
  Ref<GameObject> moved;
  Vector3 home{0, 0, 0};
  bool keptDrags = false;  // the object's `keepsDrags` before the drag
};
