#pragma once
#include "engine/ui/TemplateParts.h"

// A switch whose parts slide between two ends, by a tap or by being dragged.
class ClickDragButton final : public TemplateParts {
 public:
  bool IsAtFinalPosition() const { return travelled >= tweenMax; }

 private:
  void Started() override;
  void ButtonPress(bool pressed);
  void ButtonDrag(const Vector2& by);
  void MoveAll(float to, float duration);

  Parts<GameObject> attachments{this, "dragAttachments"};  // the knob, and what moves with it
  Value<bool> isVertical{this, "isVertical", false};
  Value<float> tweenMax{this, "tweenMax", 100};  // from one end to the other
  Value<float> clickTweenDuration{this, "clickTweenDuration", 0.2F};
  float travelled = 0;
  bool wasDragged = false;
  bool doTween = true;  // until it reaches an end; the rest of that drag does nothing
};
