#include "core/events/ApplicationEventManager.h"

#include "core/events/KeysOff.h"
#include "core/settings/KeyBindingManager.h"
#include "engine/input/Input.h"
#include "engine/object/Clock.h"
#include "engine/object/GameObject.h"
#include "engine/ui/touch/UiFocus.h"
#include "engine/ui/touch/UiInput.h"
#include "ui/BackKey.h"
#include "ui/device/DeviceLogic.h"

static constexpr float wheelThreshold = 0.25F;

void ApplicationEventManager::Created() { *androidBackKeyObject = GameObject::Create(AndroidBackKeyName, gameObject); }

// The back key is fixed on mobile devices, but configurable on desktops.
static KeyCode BackKey() {
  return DeviceLogic::IsDesktopBuild() ? KeyBindingManager::GetKeyCode(KeyBindingManager::Actions::Close)
                                       : KeyCode::Escape;
}

bool ApplicationEventManager::PressBackKey() {
  if (KeysOff::IsMuted(KeysOff::Which::BackKey)) return false;
  return CloseOpenSheet() || onDeviceBack->Offer(DeviceKeyEvent::Handled);
}

// Ignores the second press of a double press, which would close the screen that has just appeared.
void ApplicationEventManager::HandleBackKey() {
  static ProcessWide<double> takenAt{-UiInput::moment};
  const double now = Clock::UnscaledTime();
  *isBackKeyInHand = true;
  if (now - *takenAt >= UiInput::moment && PressBackKey()) *takenAt = now;
  *isBackKeyInHand = false;
}

void ApplicationEventManager::Update() {
  if (const KeyCode back = BackKey(); Input::WasReleased(back) && !UiFocus::WasTyped(back)) HandleBackKey();

  if (const float wheel = Input::Wheel(); std::abs(wheel) > wheelThreshold) {
    onScrollWheel->VisitNewestFirst([&](const auto& tell) {
      tell(wheel > 0 ? ScrollWheelDirection::Up : ScrollWheelDirection::Down);
      return true;
    });
  }

  if (KeysOff::IsMuted(KeysOff::Which::Round) || !*processKeys) return;
  std::vector<std::string> pressed;
  for (const KeyCode key : KeyBindingManager::AllKeys()) {
    if (UiFocus::WasHandled(key)) pressed.emplace_back(NameOf(key));
  }
  processKeys->VisitNewestFirst([&](const auto& offer) {
    for (const std::string& key : pressed) {
      if (offer(key)) break;
    }
    return false;
  });
}
