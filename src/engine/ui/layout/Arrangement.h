#pragma once
#include "engine/draw/Rect.h"
#include "engine/object/GameObject.h"

class Widget;

// Places the children of its object. Inactive children take no room.
class Arrangement : public Component {
 public:
  enum class Sorting { AsInTree, ByName };
  Sorting sorting = Sorting::AsInTree;

  static bool IsBefore(const GameObject* one, const GameObject* other) {
    return one->name != other->name ? one->name < other->name : one->id < other->id;
  }

  void Reposition();         // now
  void MarkForReposition();  // with the next layout pass

  // The size that the children need at a given width; 0: unlimited width.
  virtual Vector2 Measure(float atWidth) = 0;
  virtual void Arrange(const Rect& area) = 0;  // in the object's space

 protected:
  std::vector<GameObject*> ActiveChildren() const;
  // Places a child in a cell. A side with `Fill` takes the whole cell; otherwise `at` aligns the child, from 0 to 1.
  static void PutInto(GameObject& child, const Rect& cell, const Vector2& at);
};
