#pragma once
#include "engine/object/Component.h"
#include "engine/object/Transform.h"

// Scrolls by whole pages. On the scroll view.
class ScrollGridPages final : public Component {
 public:
  float scalar = 1;  // of a page

  void Adjust(bool forwards);  // not while the player drags

 private:
  Vector3 target{0, 0, 0};  // so that quick taps add up
};

// Brings a given child to a given place of the view around it. Nothing in the game uses it yet.
class CenterOnGivenChild final : public Component {
 public:
  float springStrength = 8;

  void CenterOn(GameObject* target, const Vector3& panelCenter);  // in the world
  void Recenter(GameObject* target);                              // in the middle of the view
  GameObject* CenteredObject() const { return centeredObject; }

 private:
  void Spring(GameObject* target, const Vector3& to, float strength);

  Weak<GameObject> centeredObject;
};

// Brings a row of a long list into view. On the scroll view.
class CenterOnScrollableGridChild final : public Component {
 public:
  // `position` is the row's number, `max` the last one. Near an end the list goes there.
  void Focus(GameObject* entry, float cellHeight, int position, int max, float springStrength = 0);
};
