#pragma once
#include "engine/object/Event.h"
#include "engine/object/GameObject.h"

class ScrollView;

// On the object whose children are rows of a scroll view: after a drag it snaps to the nearest.
class CenterOnChild final : public Component {
 public:
  float springStrength = 8;
  float nextPageThreshold = 0;  // a swipe this long, in units, goes on to the next row

  Event<void(GameObject*)> onCenter;  // a row was chosen
  Event<void()> onFinished;           // and stands in the middle

  GameObject* CenteredObject() const { return centered; }
  void CenterOn(GameObject* child);
  void Recenter();  // on the nearest

 private:
  Weak<GameObject> centered;
};
