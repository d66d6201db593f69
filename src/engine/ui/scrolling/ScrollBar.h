#pragma once
#include "engine/object/Event.h"
#include "engine/ui/Widget.h"

// Shows which part of a scroll view's content is seen. Its child "Thumb" is that part; dragging it scrolls.
class ScrollBar final : public Component {
 public:
  static constexpr bool fromTemplate = true;

  Event<void(ScrollBar*)> onChange;  // the player moved it

  float Value() const { return value; }  // 0 at the top or left
  float Size() const { return size; }    // the share that is seen
  void Show(float newValue, float newSize);
  void Fade(bool in);
  bool IsUpright() const;

  void Created() override;

 private:
  void OnDrag(GameObject* object, Vector2 by);
  float value = 0, size = 1;
  bool faded = false;
};
