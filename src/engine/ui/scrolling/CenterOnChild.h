#pragma once
#include "engine/object/Event.h"
#include "engine/object/GameObject.h"

class ScrollView;

// On the object whose children are rows of a scroll view: it stands with one of them in the middle, and after a drag it
// snaps to the nearest.
class CenterOnChild final : public Component {
 public:
  float springStrength = 8;
  bool keepsViewFilled =
      false;  // Sideways, the first and last rows stop at the edges instead of leaving half of it empty.
  float nextPageThreshold = 0;  // a swipe this long, in units, goes on to the next row; 0: only the nearest counts

  Event<void(GameObject*)> onCenter;  // a row was chosen
  Event<void()> onFinished;           // and stands in the middle

  GameObject* CenteredObject() const { return centered; }
  void CenterOn(GameObject* child);
  void Recenter();      // on the nearest to where it would roll
  void Step(int rows);  // on one further down or to the right, as far as there are any

  void Started() override;

 private:
  void OnDragStarted();
  std::vector<GameObject*> Rows() const;  // that are seen
  GameObject* Neighbour(const Vector2& way) const;
  Vector3 MiddleOf(const ScrollView& scroll) const;  // of its view, in the world

  Weak<GameObject> centered;
  Vector3 dragFrom{0, 0, 0};
};
