#include "core/events/ApplicationEventManager.h"

#include "core/deeplinks/DeepLinkFactory.h"
#include "core/logging/DebugUtils.h"
#include "engine/device/Application.h"
#include "engine/input/Input.h"
#include "engine/object/GameObject.h"
#include "engine/ui/TemplateParts.h"
#include "options/KeyBindingManager.h"
#include "play/game/GameLogic.h"
#include "services/EventLogic.h"

static constexpr float wheelThreshold = 0.25F;

void ApplicationEventManager::Created() {
  *androidBackKeyObject = GameObject::Create(AndroidBackKeyName, gameObject);
  Application::OnDeepLink().Add(this, [](const std::string& url) { HandleDeepLinkActivation(url); });
}

void ApplicationEventManager::Update() {
  if (!*ignoreKeyPresses && Input::WasReleased(KeyCode::Escape)) onDeviceBack->Offer(DeviceKeyEvent::Handled);

  if (const float wheel = Input::Wheel(); std::abs(wheel) > wheelThreshold) {
    onScrollWheel->VisitNewestFirst([&](const auto& tell) {
      tell(wheel > 0 ? ScrollWheelDirection::Up : ScrollWheelDirection::Down);
      return true;
    });
  }

  if (*ignoreKeyPresses || !*processKeys) return;
  std::vector<std::string> pressed;
  for (const KeyCode key : KeyBindingManager::AllKeys()) {
    if (Input::WasPressed(key)) pressed.emplace_back(NameOf(key));
  }
  processKeys->VisitNewestFirst([&](const auto& offer) {
    std::any_of(pressed.begin(), pressed.end(), offer);
    return false;
  });
}

void ApplicationEventManager::HandleDeepLinkActivation(const std::string& url) {
  if (GameLogic::HasGameSession()) {
    DebugUtils::LogWarning("Game session in progress, skipping deep link activation.");
    return;
  }
  const DeepLinkPtr link = DeepLinkFactory::GetDeepLinkForURL(url);
  if (!link) {
    DebugUtils::LogWarning("No deep link found for url: " + url + ".");
    return;
  }
  const DeepLink& target = *link;
  EventLogic::LogDeepLinkURLEvent(url, TypeName(typeid(target)), false);
  onDeepLink->Raise(link);
}
