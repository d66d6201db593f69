#pragma once
#include <string>
#include <vector>

#include "core/deeplinks/DeepLink.h"
#include "devices/SwingDeviceType.h"
#include "engine/object/Component.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

// Input and news of the application that belong to no single screen. Flows subscribe while they run:
//   ApplicationEventManager::onDeviceBack->Add(this, &FrontEndCommand::OnDeviceBackButton);
class ApplicationEventManager final : public Component {
 public:
  enum class DeviceKeyEvent { Handled, Unhandled };
  enum class ScrollWheelDirection { Up = -1, Down = 1 };

  // The back key, on release. Asks the newest subscriber first and stops at the first that answers Handled.
  static inline ProcessWide<Event<DeviceKeyEvent()>> onDeviceBack;
  // Each subscriber is told of a key that went down by its name, the newest first, until it answers true: at most one
  // key a frame. Other subscribers get the same key, too.
  static inline ProcessWide<Event<bool(const std::string& key)>> processKeys;
  static inline ProcessWide<Event<void(ScrollWheelDirection)>> onScrollWheel;  // only the newest one is told
  static inline ProcessWide<Event<void(const DeepLinkPtr&)>> onDeepLink;

  // Text fields switch the back key and the keys off while the player types.
  static void OmitKeyPresses() { *ignoreKeyPresses = true; }
  static void AllowKeyPresses() { *ignoreKeyPresses = false; }

  // Stands for the back key among clicked objects.
  static constexpr const char* AndroidBackKeyName = "AndroidBackButton";
  static GameObject* AndroidBackKeyObject() { return *androidBackKeyObject; }

  static void HandleDeepLinkActivation(const std::string& url);
  // Where the address leads that the client was started with. Once in a run: restarts don't go there again.
  static DeepLinkPtr TakeLaunchDeepLink();

  // For developers: the client starts anew with a device that needn't be there, or with none.
  static void SimulateDevice(SwingDeviceType device);

 private:
  void Created() override;
  void Update() override;
  void OnCommand(const std::vector<std::string>& words);  // "deeplink ADDRESS", "phigolf on", "skytrak off"

  static DeepLinkPtr FindDeepLink(const std::string& url, bool isLaunch);

  static inline ProcessWide<bool> ignoreKeyPresses{false};
  static inline ProcessWide<Weak<GameObject>> androidBackKeyObject;
};
