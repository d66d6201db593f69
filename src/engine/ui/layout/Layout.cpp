/*
 * Measures widgets from the bottom of the tree up and places them from the top down. `Mark` clears
 * the cached results of a widget and the widgets above it, and queues the topmost one; `Run` works
 * through that queue. For each entry `Put` sets position and size, then `Arrange` goes on to the
 * children, whose areas come from `FreeArea` and so from `Measure`. The state lives in the
 * widgets: `measuredFor` tells for which width `measured` holds, `arranged` whether the children
 * are in place.
 */
#include "engine/ui/layout/Layout.h"

#include "engine/object/ProcessWide.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/layout/Arrangement.h"

namespace {
// The references are weak, so destroyed widgets read as null. A widget can be queued twice; the
// first entry sets `arranged`, and the second is then skipped.
ProcessWide<std::vector<Weak<Widget>>> changedTops;

// Asks the direct parent only: a parent object without a widget ends the chain, and the widget
// below it counts as a top.
Widget* WidgetAbove(const Widget& widget) {
  const GameObject* parent = widget.gameObject->Parent();
  return parent ? parent->Find<Widget>() : nullptr;
}

// If the limits contradict each other, the lower one wins: with least 50 and most 30 the result is
// 50. `std::clamp` needs this, since it's undefined when its bounds are reversed.
float Bounded(const Placing& placing, int axis, float units) {
  return std::clamp(units, placing.least[axis], std::max(placing.least[axis], placing.most[axis]));
}
const Length& Along(const Placing& placing, int axis) { return axis == 0 ? placing.width : placing.height; }

Rect Inside(const Widget& widget) {
  Rect room = widget.LocalRect();
  if (const Placing* placing = widget.FindPlacing()) {
    room.min += Vector2(placing->left, placing->bottom);
    room.max -= Vector2(placing->right, placing->top);
  }
  return room;
}

// Finds where an anchor lies along one axis: 0 is the low edge of its target, 1 the high edge,
// plus a distance in units. A target from 100 to 300 with relative 0.5 and absolute -10 gives 190.
// Without a target object, the parent's room is the target.
float EdgeAt(const Anchor& anchor, const Widget& child, const Rect& room, int axis) {
  Rect target = room;
  if (const GameObject* other = anchor.target) {
    target = Widget::BoundsOf(other, child.gameObject->Parent());
  }
  return target.min[axis] + target.Size()[axis] * anchor.relative + float(anchor.absolute);
}
}  // namespace

// The widget's own flags don't stop the climb; the check for earlier marks starts with its parent.
void Layout::Mark(Widget& widget) {
  Widget* top = &widget;
  widget.measuredFor = -1;
  widget.arranged = false;
  while (Widget* above = WidgetAbove(*top)) {
    top = above;
    // Both flags must be cleared. One alone proves nothing: `Put` clears `arranged` after a change
    // of size without queueing a top.
    if (!top->arranged && top->measuredFor < 0) return;  // marked before, with all above it
    top->measuredFor = -1;
    top->arranged = false;
  }
  changedTops->emplace_back(top);
}

void Layout::Run() {
  UiRoot::FitAll();
  for (int pass = 0; pass < 4 && !changedTops->empty(); ++pass) {  // a new size may cause further changes
    // Emptying the list first lets widgets marked during this pass go to the next one, without
    // changing the vector in the loop. What is left after the last pass waits for the next `Run`.
    for (Widget* top : std::exchange(*changedTops, {})) {
      // An entry may be outdated: its widget destroyed, arranged already, disabled, or moved below
      // another widget, which then places it.
      if (!top || top->arranged || !top->IsActiveAndEnabled() || WidgetAbove(*top)) continue;
      if (top->placing) {
        const Vector2 size = Measure(*top, 0);
        // `place` is the position of the pivot, so a new size grows around it: with a centred
        // pivot at (100, 50), a size of (40, 20) has its corner at (80, 40).
        const Vector2 corner = top->place - PivotFraction(top->pivot) * size;
        Put(*top, Rect::FromSize(corner, size));
      } else {
        Arrange(*top);
      }
    }
  }
}

// Takes the larger of the widget's own content and what its children need, adds the padding and
// applies the limits. A widget without a placing just reports its current size.
Vector2 Layout::Measure(Widget& widget, float atWidth) {
  const Placing* placing = widget.placing.get();
  if (!placing) return {widget.width, widget.height};
  // One result is kept, so a call with another width replaces it. The -1 from `Mark` matches no
  // real width.
  if (widget.measuredFor == atWidth) return widget.measured;

  const Vector2 padding(placing->left + placing->right, placing->bottom + placing->top);
  const float outer = placing->width.kind == Length::Kind::Fixed ? placing->width.value : atWidth;
  // At least 1, because 0 would mean unlimited: width 20 with padding 30 gives 1, not -10.
  const float inner = outer > 0 ? std::max(std::min(outer, placing->most.x) - padding.x, 1.0f) : 0;
  Vector2 content = widget.ContentSize(inner);
  for (std::size_t axis = 0; axis < 2; ++axis) {  // the size of a picture doesn't count if it fills its room
    // Anchors 0 and 1 are the low and high side of x, 2 and 3 those of y.
    const bool isStretched = widget.anchors[axis * 2] && widget.anchors[axis * 2 + 1];
    const bool fills = isStretched || Along(*placing, int(axis)).kind == Length::Kind::Fill;
    if (fills && !widget.GivesWay()) content[int(axis)] = 0;
  }
  if (placing->hidesMore) {
    // Its content doesn't count.
  } else if (auto* arrangement = widget.gameObject->Find<Arrangement>()) {
    content = glm::max(content, arrangement->Measure(inner));
  } else {
    for (const auto& object : widget.gameObject->Children()) {
      auto* child = object->IsActive() ? object->Find<Widget>() : nullptr;
      // Children that code has moved don't enlarge their parent.
      if (!child || !child->placing || child->placing->byCode) continue;
      Vector2 size = Measure(*child, inner) + glm::abs(child->placing->offset);
      for (int side = 0; side < 4; ++side) {
        if (const Anchor* anchor = child->anchors[std::size_t(side)].get()) {
          // Distances to the anchors count as needed room: a child 100 wide with 10 on the left
          // and -10 on the right asks for 120.
          size[side / 2] += std::abs(float(anchor->absolute));
        }
      }
      // Without an arrangement children may overlap, so the largest counts, not the sum.
      content = glm::max(content, size);
    }
  }
  content += padding;
  for (int axis = 0; axis < 2; ++axis) {
    const Length& length = Along(*placing, axis);
    // Rounded up because `Put` rounds to the nearest unit: 50.3 would become 50 there and be too
    // small for the content.
    widget.measured[axis] =
        Bounded(*placing, axis, length.kind == Length::Kind::Fixed ? length.value : std::ceil(content[axis]));
  }
  widget.measuredFor = atWidth;
  return widget.measured;
}

void Layout::Put(Widget& widget, const Rect& area) {
  const int width = int(std::lround(area.Width())), height = int(std::lround(area.Height()));
  const Vector2 place = area.min + PivotFraction(widget.pivot) * Vector2(width, height);
  if (place != widget.place || !widget.placed) {
    auto& transform = widget.gameObject->transform;
    // Moves by the difference instead of setting the position, which keeps an added offset: if
    // `place` goes from 100 to 120, an object standing at 110 goes to 130.
    transform.SetLocalPosition(transform.LocalPosition() + Vector3(place - widget.place, 0));
    widget.place = place;
    widget.placed = true;
    widget.MarkChanged();
  }
  if (width != widget.width || height != widget.height) {
    widget.width = width;
    widget.height = height;
    // Only a new size makes the children outdated. After a mere move they follow through their
    // transforms.
    widget.arranged = false;
    widget.MarkChanged();
  }
  if (!widget.arranged) Arrange(widget);
}

// A row in a view that scrolls sideways has unlimited width, so its parts don't shrink to fit the view.
static bool ScrollsSideways(const Widget& child) {
  // `FreeArea` asks this for children with a placing only, so neither the parent object nor the
  // child's placing is checked for null.
  const auto* parent = child.gameObject->Parent()->Find<Widget>();
  const Placing* view = parent ? parent->FindPlacing() : nullptr;
  const Placing& own = *child.FindPlacing();
  return view && view->hidesMore && own.width.kind == Length::Kind::Fit && own.height.kind == Length::Kind::Fill;
}

// Settles x before y, since the height may depend on the final width. Two anchors stretch the
// child between them, one holds it at that side, and without any it's aligned by `at`.
Rect Layout::FreeArea(Widget& child, const Rect& room) {
  const Placing& placing = *child.placing;
  Vector2 wanted = Measure(child, ScrollsSideways(child) ? 0 : room.Width());
  Rect area;
  for (int axis = 0; axis < 2; ++axis) {
    const Anchor* low = child.anchors[std::size_t(axis * 2)].get();
    const Anchor* high = child.anchors[std::size_t(axis * 2 + 1)].get();
    if (low && high) {
      area.min[axis] = EdgeAt(*low, child, room, axis);
      // Anchors that cross give a size of 0, not a negative one.
      area.max[axis] = std::max(area.min[axis], EdgeAt(*high, child, room, axis));
    } else {
      const Length& length = Along(placing, axis);
      float side = wanted[axis];
      // The value is a fraction of the room: 0.5 in a room of 400 gives 200, before the limits.
      if (length.kind == Length::Kind::Fill) side = Bounded(placing, axis, room.Size()[axis] * length.value);
      if (low) {
        area.min[axis] = EdgeAt(*low, child, room, axis);
      } else if (high) {
        area.min[axis] = EdgeAt(*high, child, room, axis) - side;
      } else {
        // A negative `at` centres. In a room from 0 to 400, a side of 100 then starts at 150.
        const float at = placing.at[axis] < 0 ? 0.5f : placing.at[axis];
        area.min[axis] = room.min[axis] + (room.Size()[axis] - side) * at + placing.offset[axis];
      }
      area.max[axis] = area.min[axis] + side;
    }
    // The height of wrapped text depends on the final width.
    if (axis == 0 && area.Width() != room.Width()) wanted = Measure(child, area.Width());
  }
  return area;
}

void Layout::Arrange(Widget& widget) {
  // Set before the work, so that a `Mark` during it clears the flag again and isn't lost.
  widget.arranged = true;
  ++widget.layoutVersion;
  const Rect room = Inside(widget);
  auto* const arrangement = widget.gameObject->Find<Arrangement>();
  if (arrangement) arrangement->Arrange(room);
  const auto children = widget.gameObject->Children();
  for (const auto& object : children) {
    auto* child = object->IsActiveInTree() ? object->Find<Widget>() : nullptr;
    // An arrangement has already put its children; those that float are still placed here.
    if (!child || (arrangement && !(child->placing && child->placing->floats))) continue;
    // A child that isn't at `aside` before its first placing was moved by code. From then on it
    // keeps its position and only gets a size.
    if (child->placing && !child->placed && Vector2(object->transform.LocalPosition()) != child->aside) {
      child->placing->byCode = true;
    }
    if (!child->placing) {
      if (!child->arranged) Arrange(*child);
    } else if (child->placing->byCode) {
      const Vector2 size = Measure(*child, room.Width());
      Put(*child, Rect::FromSize(child->place - PivotFraction(child->pivot) * size, size));
    } else {
      Put(*child, FreeArea(*child, room));
    }
  }
}
