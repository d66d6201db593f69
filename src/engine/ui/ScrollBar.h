#pragma once
#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

// Shows which part of a scroll view's content is seen, and moves it.
class ScrollBar final : public Component {
 public:
  static constexpr bool fromTemplate = true;

  Event<void(ScrollBar*)> onChange;

  float Value() const { return value; }  // 0 at the top or left
  float Size() const { return size; }    // the share that is seen
  void Set(float newValue, float newSize);

 private:
  float value = 0, size = 1;
};
