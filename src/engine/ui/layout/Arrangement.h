#pragma once
#include "engine/draw/Rect.h"
#include "engine/object/GameObject.h"

class Widget;

// Puts the children of its object in their places. Inactive ones take none.
class Arrangement : public Component {
 public:
  enum class Sorting { AsInTree, ByName };
  Sorting sorting = Sorting::AsInTree;

  static bool IsBefore(const GameObject* one, const GameObject* other) {
    return one->name != other->name ? one->name < other->name : one->id < other->id;
  }

  void Reposition();         // now
  void MarkForReposition();  // with the next layout pass

  // The size that its children need, with this much width at hand; 0: as much as they like.
  virtual Vector2 Measure(float atWidth) = 0;
  virtual void Arrange(const Rect& area) = 0;  // in the object's space

 protected:
  std::vector<GameObject*> ActiveChildren() const;
  // In a cell: a side that fills takes all of it, and otherwise the child stands at this share of the cell.
  static void PutInto(GameObject& child, const Rect& cell, const Vector2& at);
};
