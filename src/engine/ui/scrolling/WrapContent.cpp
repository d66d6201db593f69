#include "engine/ui/scrolling/WrapContent.h"

#include "engine/ui/UiPanel.h"
#include "engine/ui/layout/Arrangement.h"
#include "engine/ui/scrolling/ScrollView.h"

void WrapContent::SortAlphabetically() {
  auto rows = gameObject->Children();
  std::ranges::sort(rows, Arrangement::IsBefore);
  LineUp(rows);
}
void WrapContent::SortBasedOnScrollMovement() { LineUp(gameObject->Children()); }

static bool GoesAcross(const GameObject* object) {
  const auto* scroll = object->FindInParents<ScrollView>();
  return scroll && scroll->movement == ScrollView::Movement::Horizontal;
}

void WrapContent::LineUp(const std::vector<Ref<GameObject>>& rows) {
  const bool across = GoesAcross(gameObject);
  for (std::size_t i = 0; i < rows.size(); ++i) {
    rows[i]->SetSiblingIndex(int(i));
    const float along = float(int(i) * itemSize);
    rows[i]->transform.SetLocalPosition(across ? Vector3(along, 0, 0) : Vector3(0, -along, 0));
    onRowMoved.Raise(rows[i], int(i));
  }
}

void WrapContent::Started() {
  SortBasedOnScrollMovement();
  Wrap();
}
void WrapContent::LateUpdate() {
  const auto* scroll = gameObject->FindInParents<ScrollView>();
  if (!scroll || scroll->Panel()->ClipOffset() == seenOffset) return;
  seenOffset = scroll->Panel()->ClipOffset();
  Wrap();
}

void WrapContent::Wrap() {
  auto* scroll = gameObject->FindInParents<ScrollView>();
  if (!scroll) return;
  const bool across = GoesAcross(gameObject);
  const int axis = across ? 0 : 1;
  const Vector4 region = scroll->Panel()->FinalClipRegion();
  const Vector3 middle = gameObject->transform.InverseTransformPoint(
      scroll->gameObject->transform.TransformPoint({region.x, region.y, 0}));
  const auto rows = gameObject->Children();
  const float length = float(itemSize) * float(rows.size());
  if (length <= 0) return;
  for (const auto& row : rows) {
    Vector3 place = row->transform.LocalPosition();
    const float turns = std::round((place[axis] - middle[axis]) / length);
    if (turns == 0) continue;
    place[axis] -= turns * length;
    const int index = int(std::lround((across ? place[axis] : -place[axis]) / float(itemSize)));
    if (minIndex != maxIndex && (index < minIndex || index > maxIndex)) continue;
    row->transform.SetLocalPosition(place);
    if (UiPanel* panel = scroll->Panel()) panel->MarkChanged();
    onRowMoved.Raise(row, index);
  }
}
