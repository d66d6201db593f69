#pragma once
#include "engine/object/Event.h"
#include "engine/object/GameObject.h"

class ScrollView;

// Makes a scroll view come to rest with a row in its middle. Belongs on the object whose children are the rows.
class CenterOnChild final : public Component {
 public:
  float springStrength = 8;
  bool keepsViewFilled =
      false;  // horizontal lists: the first and last rows stop near the edges, so that half of the view isn't empty
  float nextPageThreshold = 0;  // a swipe this long, in units, goes on to the next row; 0: only the nearest counts

  Event<void(GameObject*)> onCenter;  // a row was chosen
  Event<void()> onFinished;           // the chosen row has reached the middle

  GameObject* CenteredObject() const { return centered; }
  void CenterOn(GameObject* child);
  void Recenter();      // on the row nearest to where the list would roll
  void Step(int rows);  // down or right if positive; stops at the last row

  void Started() override;

 private:
  void OnDragStarted();
  std::vector<GameObject*> Rows() const;  // active ones only
  GameObject* Neighbour(const Vector2& way) const;
  Vector3 MiddleOf(const ScrollView& scroll) const;  // of the scroll view, in world space

  Weak<GameObject> centered;
  Vector3 dragFrom{0, 0, 0};
};
