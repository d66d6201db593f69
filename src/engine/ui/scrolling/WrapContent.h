#pragma once
#include "engine/object/Event.h"
#include "engine/object/GameObject.h"

// Makes the children of a scroll view endless: a row that leaves on one side comes back on the other. Nothing in
// the game uses it yet.
class WrapContent final : public Component {
 public:
  int itemSize = 100;
  int minIndex = 0, maxIndex = 0;  // first and last index; equal: no ends
  Event<void(GameObject* row, int index)> onRowMoved;

  void SortAlphabetically();
  void SortBasedOnScrollMovement();
  void Wrap();

  void Started() override;
  void LateUpdate() override;

 private:
  void LineUp(const std::vector<Ref<GameObject>>& rows);
  Vector2 seenOffset{0, 0};
};
