#include "engine/ui/UiInput.h"

#include "engine/object/ProcessWide.h"
#include "engine/ui/Button.h"
#include "engine/ui/Collider.h"
#include "engine/ui/PointerEvents.h"

namespace {
struct State {
  UiInput::UiTouch touch;
  Event<void(GameObject*, bool)> onPress;
  Event<void(GameObject*)> onDragStart, onClick;
  Event<void(GameObject*, Vector2)> onDrag;
  Event<void(GameObject*, GameObject*)> onDragOver, onDragOut;
  Weak<GameObject> fallThrough, hovered, selected;
  bool enabled = true;
};
ProcessWide<State> state;
}  // namespace

namespace UiInput {
const UiTouch& CurrentTouch() { return state->touch; }
Vector2 LastPosition() { return state->touch.position; }
Event<void(GameObject*, bool)>& OnPress() { return state->onPress; }
Event<void(GameObject*)>& OnDragStart() { return state->onDragStart; }
Event<void(GameObject*, Vector2)>& OnDrag() { return state->onDrag; }
Event<void(GameObject*, GameObject*)>& OnDragOver() { return state->onDragOver; }
Event<void(GameObject*, GameObject*)>& OnDragOut() { return state->onDragOut; }
Event<void(GameObject*)>& OnClick() { return state->onClick; }
void SetFallThrough(GameObject* receiver) { state->fallThrough = receiver; }
GameObject* FallThrough() { return state->fallThrough; }
GameObject* At(const Vector2& /*pixel*/) { return nullptr; }
GameObject* Hovered() { return state->hovered; }
GameObject* Selected() { return state->selected; }
void Select(GameObject* object) { state->selected = object; }
void SetEnabled(bool on) { state->enabled = on; }

bool Click(GameObject* object) {
  if (!object || !object->IsActiveInTree()) return false;
  auto* button = object->Find<Button>();
  if (button && !button->IsEnabled()) return false;
  const Ref<GameObject> kept(object);
  state->onClick.Raise(object);
  if (button) button->onClick.Raise(object);
  if (auto* events = object->Find<PointerEvents>()) events->onClick.Raise(object);
  object->SendMessage("OnClick");
  return true;
}
}  // namespace UiInput
