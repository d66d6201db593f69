/*
 * Lays out children line by line in columns and lines, both described by `Track`. `Plan` settles
 * the column widths first and then measures each child at its column's width to get the line
 * heights. `Share` fits tracks to a room: `Fill` hands out spare room by weight, `GiveWay` takes
 * away what is too much. `Measure` reports the plan's size, while `Arrange` also shares the height
 * and puts each child into its cell.
 */
#include "engine/ui/layout/Table.h"

#include <numeric>

#include "engine/ui/layout/Layout.h"
#include "engine/ui/layout/Yielding.h"

namespace {
// A column or a line of cells.
struct Track {
  // `content` is the largest need of its cells, `weight` stays 0 without a `Fill` child, and
  // `size` is the result.
  float content = 0, weight = 0, size = 0;
  float most = 0;  // the largest size that makes a difference
  // Stays zero unless the row is too full, and then `GiveWay` has nothing to take.
  Yielding::Widths widths{};
  // One cell that doesn't give way holds the whole track.
  bool givesWay = true;
};

// Shares the room among tracks with a weight, in the ratio of their weights but never below the size of their content.
// Tracks exceed their largest size only if no other track can take the rest and `together` isn't set.
void Fill(std::vector<Track>& tracks, float room, bool together) {
  std::vector<Track*> filling;
  float canTake = 0;
  for (Track& track : tracks) {
    if (track.weight > 0) {
      filling.push_back(&track);
      canTake += track.most;
    } else {
      // Tracks without a weight keep the size that `Share` gave them before the call.
      room -= track.size;
    }
  }
  const bool isBounded = together || canTake >= room;
  // Each round settles at least one track, so the loop ends. With room 300, equal weights and
  // contents of 200 and 50, the share is 150: the first track settles at 200, and the second gets
  // the remaining 100.
  while (!filling.empty()) {
    float weights = 0, excess = 0;
    for (const Track* track : filling) weights += track->weight;
    for (Track* track : filling) {
      const float share = room * track->weight / weights;
      // Content goes before the largest size if the two conflict.
      track->size = std::max(isBounded ? std::min(share, track->most) : share, track->content);
      excess += track->size - share;
    }
    // Tracks that need more than their share are settled first, then those that take less. The others share the rest.
    const auto settles = [&](const Track* track) {
      const float share = room * track->weight / weights;
      return excess > 0 ? track->size > share : excess < 0 ? track->size < share : true;
    };
    // Summed before the erasure, with `room` reduced after it, because `settles` reads `room` and
    // needs these tracks.
    float taken = 0;
    for (const Track* track : filling) taken += settles(track) ? track->size : 0;
    std::erase_if(filling, settles);
    room -= taken;
  }
}

// Narrows the tracks in steps, the most important content last. Returns the excess that remains.
float GiveWay(std::vector<Track>& tracks, float excess) {
  // A step begins only when the one before is used up. If 30 are too many and two tracks can give
  // 40 and 20, `part` is 0.5 and they lose 20 and 10.
  for (std::size_t step = 1; step < std::tuple_size_v<Yielding::Widths> && excess > 0; ++step) {
    float free = 0;
    for (const Track& track : tracks) free += track.widths[step - 1] - track.widths[step];
    if (free <= 0) continue;
    const float part = std::min(1.0f, excess / free);
    for (Track& track : tracks) track.size -= part * (track.widths[step - 1] - track.widths[step]);
    excess -= part * free;
  }
  return excess;
}

// Sets the sizes and returns the length used, gaps included. There must be at least one track: the
// unsigned `size() - 1` would wrap around. Both callers return early when there are no children.
float Share(std::vector<Track>& tracks, float room, float gap, bool together = false) {
  float used = gap * float(tracks.size() - 1), weights = 0, yielding = 0;
  for (Track& track : tracks) {
    track.size = track.content;
    used += track.content;
    weights += track.weight;
  }
  if (used < room && weights > 0) {
    const float gaps = gap * float(tracks.size() - 1);
    Fill(tracks, room - gaps, together);
    if (!together) return room;
    // Bounded tracks may leave room over, so the real sum is returned for the alignment.
    return std::accumulate(tracks.begin(), tracks.end(), gaps,
                           [](float sum, const Track& each) { return sum + each.size; });
  }
  if (used > room) used = room + GiveWay(tracks, used - room);
  for (const Track& track : tracks) yielding += track.givesWay ? track.size : 0;
  if (used > room && yielding > 0) {
    // The last resort after all steps: tracks that give way shrink in proportion. With 120 used in
    // a room of 100 and 40 of it yielding, they keep half.
    const float keep = std::max(0.0f, 1 - (used - room) / yielding);
    for (Track& track : tracks) {
      if (track.givesWay) track.size *= keep;
    }
    used = std::min(used, room);
  }
  return used;
}

Vector2 SizeOf(GameObject& child, float atWidth) {
  if (auto* widget = child.Find<Widget>()) return Layout::Measure(*widget, atWidth);
  return Widget::BoundsOf(&child, &child).Size();
}
float WeightOf(const GameObject& child, int axis) {
  const auto* widget = child.Find<Widget>();
  const Placing* placing = widget ? widget->FindPlacing() : nullptr;
  if (!placing) return 0;
  const Length& length = axis == 0 ? placing->width : placing->height;
  return length.kind == Length::Kind::Fill ? length.value : 0;
}
float MostOf(const GameObject& child, int axis) {
  const auto* widget = child.Find<Widget>();
  const Placing* placing = widget ? widget->FindPlacing() : nullptr;
  return placing ? placing->most[axis] : 0;
}
bool GivesWay(const GameObject& child) {
  const auto* widget = child.Find<Widget>();
  const Placing* placing = widget ? widget->FindPlacing() : nullptr;
  return placing && placing->width.kind != Length::Kind::Fixed && widget->GivesWay();
}
}  // namespace

struct Table::Tracks {
  std::vector<Track> columns, lines;
  float width = 0, height = 0;
};

Table::Tracks Table::Plan(const std::vector<GameObject*>& children, float roomWidth) const {
  Tracks plan;
  if (children.empty()) return plan;
  // Never more columns than children, so each column has a cell.
  const std::size_t across = columns > 0 ? std::min(std::size_t(columns), children.size()) : children.size();
  plan.columns.resize(across);
  // Rounds up: 7 children in 3 columns need 3 lines.
  plan.lines.resize((children.size() + across - 1) / across);

  for (std::size_t i = 0; i < children.size(); ++i) {
    Track& column = plan.columns[i % across];
    // The only column has the whole room, so its texts can wrap at once. Several columns first ask
    // for their unlimited width.
    column.content = std::max(column.content, SizeOf(*children[i], columns == 1 ? roomWidth : 0).x);
    column.weight = std::max(column.weight, WeightOf(*children[i], 0));
    column.most = std::max(column.most, MostOf(*children[i], 0));
    column.givesWay = column.givesWay && GivesWay(*children[i]);
  }
  float liked = padding.x * float(across - 1);
  for (const Track& column : plan.columns) liked += column.content;
  // The narrower widths are needed only when the liked ones exceed the room. A column takes the
  // largest of its cells at each step.
  for (std::size_t i = 0; columns != 1 && roomWidth > 0 && liked > roomWidth && i < children.size(); ++i) {
    Yielding::Widths& widths = plan.columns[i % across].widths;
    std::ranges::transform(widths, Yielding::WidthsOf(*children[i]), widths.begin(),
                           [](float one, float other) { return std::max(one, other); });
  }
  plan.width = Share(plan.columns, roomWidth > 0 ? roomWidth : 1e9f, padding.x);
  if (roomWidth <= 0) {
    plan.width = padding.x * float(across - 1);
    for (Track& column : plan.columns) plan.width += column.size = column.content;
  } else if (columns == 1) {
    // A list takes the full width, whatever its content needs.
    plan.width = plan.columns[0].size = roomWidth;
  }

  plan.height = padding.y * float(plan.lines.size() - 1);
  for (std::size_t i = 0; i < children.size(); ++i) {
    Track& line = plan.lines[i / across];
    // Must follow the sharing of the widths, since wrapped text gets higher in a narrow column.
    line.content = std::max(line.content, SizeOf(*children[i], plan.columns[i % across].size).y);
    line.weight = std::max(line.weight, WeightOf(*children[i], 1));
    line.most = std::max(line.most, MostOf(*children[i], 1));
    // Lines never shrink: a table that is too high runs over its area.
    line.givesWay = false;
  }
  for (Track& line : plan.lines) plan.height += line.size = line.content;
  return plan;
}

Vector2 Table::Measure(float atWidth) {
  const Tracks plan = Plan(ActiveChildren(), atWidth);
  float width = padding.x * float(plan.columns.size() ? plan.columns.size() - 1 : 0);
  // A stretched column counts with its content only: 80 of content in a column of 300 adds 80.
  // Otherwise the table would ask for all the room it's offered.
  for (const Track& column : plan.columns) width += std::min(column.content, column.size);
  return {width, plan.height};
}

void Table::Arrange(const Rect& area) {
  const auto children = ActiveChildren();
  if (children.empty()) return;
  Tracks plan = Plan(children, area.Width());
  plan.height = Share(plan.lines, area.Height(), padding.y, together);
  // A single line takes the full height, so `at` aligns its children in the whole area.
  if (plan.lines.size() == 1) plan.lines[0].size = plan.height = area.Height();

  const float left = area.min.x + std::max(0.0f, area.Width() - plan.width) * at.x;
  // Lines run downwards while y points up, so `at.y` 1 leaves no space above the first line.
  float top = area.max.y - std::max(0.0f, area.Height() - plan.height) * (1 - at.y);
  for (std::size_t line = 0, i = 0; line < plan.lines.size(); ++line) {
    float x = left;
    // The last line may have fewer children than columns.
    for (std::size_t column = 0; column < plan.columns.size() && i < children.size(); ++column, ++i) {
      const Vector2 cell(plan.columns[column].size, plan.lines[line].size);
      PutInto(*children[i], Rect::FromSize({x, top - cell.y}, cell), at);
      x += cell.x + padding.x;
    }
    top -= plan.lines[line].size + padding.y;
  }
}
