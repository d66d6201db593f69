#include "engine/ui/scrolling/ReadingPlace.h"

#include "engine/ui/UiPanel.h"
#include "engine/ui/layout/Layout.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/scrolling/SpringPanel.h"

ReadingPlace::ReadingPlace(ScrollView* list, const GameObject* rows) : list(list) {
  const Vector4 view = list->Panel()->FinalClipRegion();
  const float topOfView = view.y + view.w / 2;
  for (const auto& object : rows->Children()) {
    const Rect place = Widget::BoundsOf(object, list->gameObject);
    if (!place.IsEmpty()) this->rows.push_back({object, place.max.y});
  }
  // A row whose top is hidden isn't the one that the player reads.
  const auto isSeen = [&](const Row& row) { return row.top <= topOfView + 1; };
  std::rotate(this->rows.begin(), std::ranges::find_if(this->rows, isSeen), this->rows.end());
}

void ReadingPlace::Keep() const {
  Layout::Run();
  const auto isThere = [](const Row& row) { return row.object && !row.object->IsMarked() && row.object->IsActive(); };
  const auto kept = std::ranges::find_if(rows, isThere);
  if (!list || kept == rows.end()) return;
  const Vector3 by(0, kept->top - Widget::BoundsOf(kept->object, list->gameObject).max.y, 0);
  list->MoveRelative(by);
  if (auto* spring = list->gameObject->Find<SpringPanel>(); spring && spring->IsEnabled()) spring->target += by;
  if (!list->IsDragging()) list->RestrictWithinBounds(true);
}
