#pragma once
#include "engine/object/Event.h"
#include "engine/object/GameObject.h"

// What touches do to one object, for any code that wants to know. A click is also told to its components as the
// message "OnClick".
class PointerEvents final : public Component {
 public:
  static PointerEvents* Of(GameObject* object);  // added when the object has none

  Event<void(GameObject*)> onClick, onDoubleClick;
  Event<void(GameObject*, bool pressed)> onPress;
  Event<void(GameObject*, bool over)> onHover;
  Event<void(GameObject*)> onDragStart, onDragEnd;
  Event<void(GameObject*, Vector2 delta)> onDrag;  // in pixels
  Event<void(GameObject*, GameObject* dragged)> onDragOver, onDragOut, onDrop;
  Event<void(GameObject*, bool selected)> onSelect;  // the keyboard's object
  Event<void(GameObject*, float notches)> onScroll;

  bool keepsDrags = false;  // no scroll view around it moves
};
