#pragma once
#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

// Can be dragged onto other objects: a copy follows the finger and is thrown away on release.
class DragItem final : public Component {
 public:
  enum class Start { AnyWay, Sideways, UpAndDown, AfterHold };
  Start start = Start::AnyWay;  // another way scrolls the list that it is in
  Weak<Widget> grip;            // lifts it whichever way it is pulled
  bool makesCopy = true;        // else the object itself is dragged, and goes back
  double holdSeconds = 0.4;     // for `AfterHold`

  Event<void(DragItem*, GameObject* copy)> onCopy;
  Event<void(DragItem*)> onDragStart;
  Event<void(DragItem*, GameObject* under)> onRelease;  // `under` may be absent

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
  bool keptDrags = false;  // before it was lifted
};
