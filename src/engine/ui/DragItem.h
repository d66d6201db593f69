#pragma once
#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

// Can be dragged onto other objects: a copy follows the finger and is thrown away on release.
class DragItem final : public Component {
 public:
  enum class Start { AnyWay, Sideways, UpAndDown, AfterHold };
  Start start = Start::AnyWay;
  bool makesCopy = true;  // else the object itself is dragged, and goes back

  Event<void(DragItem*, GameObject* copy)> onCopy;
  Event<void(DragItem*)> onDragStart;
  Event<void(DragItem*, GameObject* under)> onRelease;  // `under` may be absent

  bool IsDragging() const { return dragging; }
  void ResetPress();  // the touch that is down now starts no drag

 private:
  bool dragging = false;
};
