/*
 * Collects the children that take part in an arrangement and fits each into the cell that a
 * derived class works out. `Reposition` first puts moved children back, then runs the layout, or
 * arranges directly if the object has no widget.
 */
#include "engine/ui/layout/Arrangement.h"

#include "engine/ui/layout/Layout.h"

void Arrangement::MarkForReposition() {
  if (auto* widget = gameObject->Find<Widget>()) widget->MarkLayout();
}

void Arrangement::Reposition() {
  for (GameObject* child : ActiveChildren()) {  // returns moved children to their cells
    if (auto* widget = child->Find<Widget>()) {
      const float z = child->transform.LocalPosition().z;
      child->transform.SetLocalPosition(Vector3(widget->Place(), z));
    }
  }
  if (auto* widget = gameObject->Find<Widget>()) {
    widget->MarkLayout();
    Layout::Run();
  } else {  // objects created by code: to the right of their position and down
    const Vector2 size = Measure(0);
    // y points up, so a size of 200 by 50 gives an area from (0, -50) to (200, 0).
    Arrange({{0, -size.y}, {size.x, 0}});
  }
}

std::vector<GameObject*> Arrangement::ActiveChildren() const {
  std::vector<GameObject*> active;
  for (const auto& child : gameObject->Children()) {
    const auto* widget = child->Find<Widget>();
    const bool floats = widget && widget->FindPlacing() && widget->FindPlacing()->floats;
    if (child->IsActive() && !child->IsMarked() && !floats) active.push_back(child);
  }
  if (sorting == Sorting::ByName) {
    // Equal names are ordered by id, which keeps the order definite.
    std::ranges::sort(active, IsBefore);
  }
  return active;
}

void Arrangement::PutInto(GameObject& child, const Rect& cell, const Vector2& at) {
  auto* widget = child.Find<Widget>();
  if (!widget) {
    const Vector2 middle = cell.Center();
    child.transform.SetLocalPosition({middle, child.transform.LocalPosition().z});
    return;
  }
  const Placing* placing = widget->FindPlacing();
  Vector2 size = Layout::Measure(*widget, cell.Width());
  Vector2 corner = cell.min;
  for (int axis = 0; axis < 2; ++axis) {
    const float room = cell.Size()[axis];
    if (placing && (axis == 0 ? placing->width : placing->height).kind == Length::Kind::Fill) {
      // A filling side still respects the child's upper limit.
      size[axis] = std::min(room, placing->most[axis]);
    } else if (axis == 0 && placing && placing->width.kind == Length::Kind::Fit) {
      size.x = std::min(size.x, room);
    }
    const float own = placing ? placing->at[axis] : -1;
    // A negative `at` of the child means that the cell's alignment applies. With a room of 100, a
    // size of 40 and an alignment of 0.5, the corner moves by 30.
    corner[axis] += (room - size[axis]) * (own < 0 ? at[axis] : own);
  }
  if (placing) corner += placing->offset;
  Layout::Put(*widget, Rect::FromSize(corner, size));
}
