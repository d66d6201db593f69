#pragma once
#include "engine/object/Event.h"
#include "engine/object/GameObject.h"

// Events for the touches on one object. A click is also sent to the object's components as the message "OnClick".
class PointerEvents final : public Component {
 public:
  static PointerEvents* Of(GameObject* object);  // added when the object has none

  Event<void(GameObject*)> onClick, onDoubleClick;
  Event<void(GameObject*, bool pressed)> onPress;
  Event<void(GameObject*, bool over)> onHover;
  Event<void(GameObject*)> onDragStart, onDragEnd;
  Event<void(GameObject*, Vector2 delta)> onDrag;  // in pixels
  Event<void(GameObject*, GameObject* dragged)> onDragOver, onDragOut, onDrop;
  Event<void(GameObject*, bool selected)> onSelect;  // keyboard focus
  Event<void(GameObject*, float notches)> onScroll;

  bool keepsDrags = false;  // drags here don't move the scroll views around
};
