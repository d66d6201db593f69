#pragma once
#include "engine/object/Component.h"
#include "engine/object/Transform.h"

// Scrolls by whole pages. Belongs on the scroll view's object.
class ScrollGridPages final : public Component {
 public:
  float scalar = 1;  // pages per step

  void Adjust(bool forwards);  // does nothing while the player drags

 private:
  Vector3 target{0, 0, 0};  // so that quick taps add up
};

// Scrolls a child to a given position of the scroll view around it. Nothing in the game uses it yet.
class CenterOnGivenChild final : public Component {
 public:
  float springStrength = 8;

  void CenterOn(GameObject* target, const Vector3& panelCenter);  // in world space
  void Recenter(GameObject* target);                              // in the middle of the view
  GameObject* CenteredObject() const { return centeredObject; }

 private:
  void Spring(GameObject* target, const Vector3& to, float strength);

  Weak<GameObject> centeredObject;
};

// Scrolls a row of a long list into view. Belongs on the scroll view's object.
class CenterOnScrollableGridChild final : public Component {
 public:
  // `position` is the row's number, `max` that of the last row. Rows near an end scroll to that end.
  void Focus(GameObject* entry, float cellHeight, int position, int max, float springStrength = 0);
};
