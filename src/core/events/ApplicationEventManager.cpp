#include "core/events/ApplicationEventManager.h"

#include "core/app/RestartApplicationCommand.h"
#include "core/deeplinks/DeepLinkFactory.h"
#include "core/logging/DebugUtils.h"
#include "core/session/SessionLogic.h"
#include "debug/CommandHook.h"
#include "devices/SwingDeviceLogic.h"
#include "devices/SwingDeviceManager.h"
#include "engine/data/Text.h"
#include "engine/device/Application.h"
#include "engine/input/Input.h"
#include "engine/object/GameObject.h"
#include "engine/ui/TemplateParts.h"
#include "options/KeyBindingManager.h"
#include "services/EventLogic.h"

static constexpr float wheelThreshold = 0.25F;

void ApplicationEventManager::Created() {
  *androidBackKeyObject = GameObject::Create(AndroidBackKeyName, gameObject);
  Application::OnDeepLink().Add(this, [](const std::string& url) { HandleDeepLinkActivation(url); });
  CommandHook::onCommand->Add(this, &ApplicationEventManager::OnCommand);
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
  if (SessionLogic::InGame()) {
    DebugUtils::LogWarning("Game session in progress, skipping deep link activation.");
    return;
  }
  if (const DeepLinkPtr link = FindDeepLink(url, false)) onDeepLink->Raise(link);
}
DeepLinkPtr ApplicationEventManager::TakeLaunchDeepLink() {
  const std::string address = Application::LaunchAddress();
  Application::SetLaunchAddress("");
  return address.empty() ? nullptr : FindDeepLink(address, true);
}
DeepLinkPtr ApplicationEventManager::FindDeepLink(const std::string& url, bool isLaunch) {
  const DeepLinkPtr link = DeepLinkFactory::GetDeepLinkForURL(url);
  if (link) {
    const DeepLink& target = *link;
    EventLogic::LogDeepLinkURLEvent(url, TypeName(typeid(target)), isLaunch);
  } else {
    DebugUtils::LogWarning("No deep link found for url: " + url + ".");
  }
  return link;
}

void ApplicationEventManager::OnCommand(const CommandHook::Words& words) {
  if (words.size() != 2) return;
  if (EqualsIgnoringCase(words[0], "deeplink")) {
    HandleDeepLinkActivation(words[1]);
  } else if (const auto device = FindEnumIgnoringCase<SwingDeviceType>(words[0])) {
    SimulateDevice(EqualsIgnoringCase(words[1], "on") ? *device : SwingDeviceType::None);
  }
}
void ApplicationEventManager::SimulateDevice(SwingDeviceType device) {
  SwingDeviceManager::SimulateConnection(device != SwingDeviceType::None);
  if (device != SwingDeviceType::None && device == SwingDeviceManager::swingDeviceMode()) return;
  SwingDeviceLogic::SetStartupSwingDevice(device);
  RestartApplicationCommand::Create(nullptr)->Run();
}
