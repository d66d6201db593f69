#include "engine/ui/touch/Targets.h"

#include "engine/ui/UiCamera.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"

template <class Control>
static bool IsUsable(const GameObject& object) {
  const auto* control = object.Find<Control>();
  return control && control->IsEnabled();
}
static bool TakesPresses(const GameObject& object) {
  const auto* events = object.Find<PointerEvents>();
  return IsUsable<Button>(object) || IsUsable<Toggle>(object) || IsUsable<TextInput>(object) ||
         (events && events->onClick);
}

bool HasPressTarget() {
  return std::ranges::any_of(Collider::All(), [](const Collider* collider) {
    const GameObject& object = *collider->gameObject;
    if (!collider->IsActiveAndEnabled() || !TakesPresses(object)) return false;
    const UiCamera* camera = UiCamera::FindForLayer(object.layer);
    const Vector3 middle = object.transform.TransformPoint(Vector3(collider->Area().Center(), 0));
    return camera && UiInput::At(Vector2(camera->WorldToScreen(middle))) == &object;
  });
}
