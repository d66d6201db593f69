#pragma once
#include <string>
#include <vector>

#include "core/events/DeepLink.h"
#include "engine/object/Component.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

enum class DeviceKeyEvent { Handled, Unhandled };

// Input and news of the application that belong to no single screen. Flows subscribe while they run:
//   ApplicationEventManager::onScrollWheel->Add(this, &SetupShotCommand::ScrollThroughClubs);
class ApplicationEventManager final : public Component {
 public:
  using DeviceKeyEvent = ::DeviceKeyEvent;
  enum class ScrollWheelDirection { Up = -1, Down = 1 };

  // The back key, on release. Asks the newest subscriber first and stops at the first that answers Handled. A screen
  // takes it by `ClickListener::NextOrBack`, or by `OnBackKey`: they see to it that the player has that screen.
  static inline ProcessWide<Event<DeviceKeyEvent()>> onDeviceBack;
  static bool PressBackKey();                                 // answers whether anybody took it
  static bool IsBackKeyInHand() { return *isBackKeyInHand; }  // a player presses it, who may not have seen the latest

  // The keys that the round uses, and which go from button to button elsewhere (`UiFocus::OnKey`). Each subscriber is
  // told of one that went down by its name, the newest first, until it answers true: at most one key a frame. Other
  // subscribers get the same key, too.
  static inline ProcessWide<Event<bool(const std::string& key)>> processKeys;
  static inline ProcessWide<Event<void(ScrollWheelDirection)>> onScrollWheel;  // only the newest one is told
  static inline ProcessWide<Event<void(const DeepLinkPtr&)>> onDeepLink;

  // Stands for the back key among clicked objects.
  static constexpr const char* AndroidBackKeyName = "AndroidBackButton";
  static GameObject* AndroidBackKeyObject() { return *androidBackKeyObject; }

 private:
  void Created() override;
  void Update() override;

  static void HandleBackKey();

  static inline ProcessWide<bool> isBackKeyInHand{false};
  static inline ProcessWide<Weak<GameObject>> androidBackKeyObject;
};
