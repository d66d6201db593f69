#pragma once
#include <string>
#include <vector>

#include "core/events/DeepLink.h"
#include "engine/object/Component.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

enum class DeviceKeyEvent { Handled, Unhandled };

// Application-wide input and events. Flows subscribe while they run:
//   ApplicationEventManager::onScrollWheel->Add(this, &SetupShotCommand::ScrollThroughClubs);
class ApplicationEventManager final : public Component {
 public:
  using DeviceKeyEvent = ::DeviceKeyEvent;
  enum class ScrollWheelDirection { Up = -1, Down = 1 };

  // Raised when the back key is released, newest subscriber first, until one returns Handled. Screens use
  // `ClickListener::NextOrBack` or `OnBackKey` instead, which ignore the key while the screen is covered.
  static inline ProcessWide<Event<DeviceKeyEvent()>> onDeviceBack;
  static bool PressBackKey();                                   // returns whether the press was handled
  static bool IsHandlingBackKey() { return *isBackKeyInHand; }  // true while a player's key press is handled

  // Keys that a round uses; elsewhere they move the focus between buttons (`UiFocus::OnKey`). Each subscriber is called
  // with the names of the keys pressed in this frame until it returns true. The other subscribers get the same keys.
  static inline ProcessWide<Event<bool(const std::string& key)>> processKeys;
  static inline ProcessWide<Event<void(ScrollWheelDirection)>> onScrollWheel;  // only the newest subscriber is called
  static inline ProcessWide<Event<void(const DeepLinkPtr&)>> onDeepLink;

  // Passed as the clicked object when the back key is pressed
  static constexpr const char* AndroidBackKeyName = "AndroidBackButton";
  static GameObject* AndroidBackKeyObject() { return *androidBackKeyObject; }

 private:
  void Created() override;
  void Update() override;

  static void HandleBackKey();

  static inline ProcessWide<bool> isBackKeyInHand{false};
  static inline ProcessWide<Weak<GameObject>> androidBackKeyObject;
};
