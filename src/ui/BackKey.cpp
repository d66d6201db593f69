/*
 * Decides whether the back key may act on a control by asking what a touch at the same place would
 * hit. IsInReach answers this for one control, TakeBackKey filters a list with it before it calls
 * the action, and BackKeyHandler ties the two to the life of a screen object. A handler subscribes
 * to one of two events: the application's back event, or onSheetBack, which CloseOpenSheet offers
 * to the sheets.
 */
#include "ui/BackKey.h"

#include "core/events/ApplicationEventManager.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/UiInput.h"

bool IsInReach(const GameObject& control) {
  const UiCamera* camera = control.IsActiveInTree() ? UiCamera::FindForLayer(control.layer) : nullptr;
  if (!camera) return false;
  const auto isOpen = [&](const GameObject& object, const Vector2& point, bool takesTouches) {
    const Vector2 pixel(camera->WorldToScreen(object.transform.TransformPoint(Vector3(point, 0))));
    if (!Rect::FromSize({0, 0}, Vector2(Screen::Width(), Screen::Height())).Contains(pixel)) return false;
    const GameObject* pressed = UiInput::At(pixel);
    // A collider that finds nothing at its own centre can't be pressed there. A control without
    // colliders never takes touches, so for it an empty spot means that nothing covers it.
    return pressed ? UiRoot::ScreenOf(pressed) == UiRoot::ScreenOf(&control) : !takesTouches;
  };
  const auto colliders = control.FindAllInChildren<Collider>();
  if (colliders.empty()) return isOpen(control, {0, 0}, false);
  return std::ranges::any_of(colliders, [&](const Collider* collider) {
    return collider->IsActiveAndEnabled() && isOpen(*collider->gameObject, collider->Area().Center(), true);
  });
}

static bool HasJustCome(const GameObject& control) {
  const auto colliders = control.FindAllInChildren<Collider>();
  if (colliders.empty()) return UiInput::HasJustAppeared(control);
  // A single collider that was there before is enough for the player to have seen the control.
  return std::ranges::all_of(colliders, [](const Collider* one) { return UiInput::HasJustAppeared(*one->gameObject); });
}
DeviceKeyEvent TakeBackKey(const std::vector<GameObject*>& controls, const std::function<DeviceKeyEvent()>& act) {
  std::vector<const GameObject*> inReach;
  std::ranges::copy_if(controls, std::back_inserter(inReach), [](const auto* one) { return IsInReach(*one); });
  if (inReach.empty()) return DeviceKeyEvent::Unhandled;
  // Handled uses the key up, so that an early press doesn't go on to the header's back button. One
  // control that has been there longer lets the press through to `act`.
  const bool isTooEarly = ApplicationEventManager::IsHandlingBackKey() &&
                          std::ranges::all_of(inReach, [](const auto* one) { return HasJustCome(*one); });
  return isTooEarly ? DeviceKeyEvent::Handled : act();
}

// A component of the screen, so that both are destroyed together.
class BackKeyHandler final : public Component {
 public:
  using Question = Event<DeviceKeyEvent()>;
  BackKeyHandler(Question& asked, Object* owner, std::function<void()> handler)
      : asked(asked), owner(owner), handler(std::move(handler)) {}

 private:
  void Created() override { asked.Add(this, &BackKeyHandler::OnDeviceBack); }
  DeviceKeyEvent OnDeviceBack() {
    // The handler may use its owner, so it isn't called once the owner is gone.
    if (!owner) return DeviceKeyEvent::Unhandled;
    return TakeBackKey({gameObject}, [this] {
      handler();
      return DeviceKeyEvent::Handled;
    });
  }

  Question& asked;
  const Weak<Object> owner;
  const std::function<void()> handler;
};
void OnBackKey(GameObject* screen, Object* owner, std::function<void()> handler) {
  screen->Add<BackKeyHandler>(*ApplicationEventManager::onDeviceBack, owner, std::move(handler));
}

// Separate from onDeviceBack, so that CloseOpenSheet can ask the sheets without asking the
// screens.
static ProcessWide<Event<DeviceKeyEvent()>> onSheetBack;
void CloseOnBackKey(GameObject* sheet, Object* owner, std::function<void()> close) {
  sheet->Add<BackKeyHandler>(*onSheetBack, owner, std::move(close));
}
bool CloseOpenSheet() { return onSheetBack->Offer(DeviceKeyEvent::Handled); }
