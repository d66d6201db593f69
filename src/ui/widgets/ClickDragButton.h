#pragma once
#include "ui/tweens/TweenPositionToLocation.h"

// A switch whose parts slide between two places, by a tap or by being dragged. The places are those of the
// `TweenPositionToLocation` on its object. Nothing in the game uses it yet.
class ClickDragButton final : public TemplateParts {
 public:
  TweenPositionToLocation::Location CurrentLocation() const { return location; }

 private:
  void Started() override;
  void ButtonPress(bool pressed);
  void ButtonDrag(const Vector2& by);

  PartList<GameObject> attachments{this, "dragAttachments"};  // the knob, and what moves with it
  Weak<TweenPositionToLocation> places;
  TweenPositionToLocation::Location location = TweenPositionToLocation::Location::None;
  Vector2 travelled{0, 0};
  bool wasDragged = false;
  bool doTween = true;  // false once a drag has reached an end: the rest of the drag is ignored
};
