/*
 * Filters the drag events of UiInput for hole tiles and slots. Drags of holes are passed on at
 * once through the two events, while OnDragOver() and OnDragOut() only note the slot concerned.
 * LateUpdate() then changes the looks once per frame.
 */
#include "clubs/courses/holes/DragDropSlotUpdater.h"

#include "clubs/courses/holes/HoleTiles.h"
#include "engine/ui/touch/UiInput.h"

void DragDropSlotUpdater::Started() {
  UiInput::OnDragStart().Add(this, &DragDropSlotUpdater::OnDragStart);
  UiInput::OnDrag().Add(this, &DragDropSlotUpdater::OnDrag);
  UiInput::OnDragOver().Add(this, &DragDropSlotUpdater::OnDragOver);
  UiInput::OnDragOut().Add(this, &DragDropSlotUpdater::OnDragOut);
}

// The object must have both a hole and an item that is really being dragged, so that mere
// scrolling over a tile isn't reported.
static bool IsDraggedHole(const GameObject* object) {
  const auto* item = object ? object->Find<DragItem>() : nullptr;
  return item && item->IsDragging() && object->Find<CC_HoleEntry>();
}
void DragDropSlotUpdater::OnDragStart(GameObject* object) {
  if (IsDraggedHole(object)) onEntryDragged.Raise(object);
}
void DragDropSlotUpdater::OnDrag(GameObject* object, Vector2 delta) {
  if (IsDraggedHole(object)) onDragSlot.Raise(object, delta);
}

static bool IsSlot(const GameObject* object) { return object && object->Find<CC_EmptyHoleSlot>(); }
void DragDropSlotUpdater::OnDragOver(GameObject* object, GameObject* /*dragged*/) {
  if (IsSlot(object)) enableHoverObject = object;
}
void DragDropSlotUpdater::OnDragOut(GameObject* object, GameObject* /*dragged*/) {
  if (IsSlot(object)) clearHoverObject = object;
}

static void ShowSlot(GameObject* slot, Button::State state) {
  // Tested here and not on entering, as a drop may have filled the slot in the meantime.
  if (!slot || !slot->Find<CC_EmptyHoleSlot>()->IsEmpty()) return;  // filled slots keep their look
  if (auto* button = slot->Find<Button>()) button->SetState(state);
}
// A slot that was left and entered in one frame ends up in the hover state.
void DragDropSlotUpdater::LateUpdate() {
  // The exchange empties the field, so each change is applied once. Swapping these two lines would
  // lose the highlight of a slot that is in both fields.
  ShowSlot(std::exchange(clearHoverObject, nullptr), Button::State::Normal);
  ShowSlot(std::exchange(enableHoverObject, nullptr), Button::State::Hover);
}
