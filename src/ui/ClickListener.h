#pragma once
#include <deque>
#include <string>
#include <vector>

#include "engine/object/Event.h"
#include "engine/object/GameObject.h"
#include "engine/object/Routine.h"

class Button;
class Toggle;
enum class DeviceKeyEvent;

// The input queue of a screen: clicks, toggle changes, back presses and keys, in the order in which they happened.
//   const auto clicks = panel->CreateClickListener();
//   const auto clicked = co_await clicks->NextOrBack();
// The listener lives as long as its controls or a routine that waits on it.
class ClickListener final : public Object {
 public:
  explicit ClickListener(bool listenToDeviceKeys = false);

  Event<void()> onClick;  // right after anything was queued

  void Attach(GameObject* object);
  void Attach(Button* button);
  void Attach(Toggle* toggle);
  void AttachKey(const std::string& key);
  void Detach(GameObject* object);
  void Detach(Button* button);
  void Detach(Toggle* toggle);
  void DetachKey(const std::string& key);
  void DetachAll();
  void Append(const ClickListener* other);
  void DetachFrom(const ClickListener* other);

  bool IsEmpty() const { return clickEvents.empty(); }
  bool KeepWaiting() const { return IsEmpty(); }  // `co_await` leaves the queue as it is
  Ref<GameObject> Pop();                          // null if the queue is empty
  Ref<GameObject> Peek() const;
  void PopAll() { clickEvents.clear(); }
  RoutineOf<Ref<GameObject>> NextOrBack();  // waits for a click or the back key, and removes it from the queue
  void FakeClick(GameObject* object);

  // A back press goes to the frontmost enabled listener in reach (`BackKey.h`), and disables it again.
  void EnableDeviceKeys();
  void DisableDeviceKeys();

  void EnableAllButtons(bool enabled);
  void EnableAllColliders(bool enabled);
  static void EnableButtonsInList(const std::vector<Button*>& buttons, bool enabled);
  static void EnableButton(Button* button, bool enabled);
  static void EnableGameObject(GameObject* object);
  static void DisableGameObject(GameObject* object);

 private:
  void Queue(const Ref<GameObject>& object);
  void OnObjectClick(GameObject* object) { Queue(Ref<GameObject>(object)); }
  void OnToggleChange(Toggle* toggle);
  DeviceKeyEvent OnDeviceBack();
  bool OnKeyPress(const std::string& key);

  std::deque<Ref<GameObject>> clickEvents;
  std::vector<Weak<GameObject>> gameObjects;
  std::vector<Weak<Button>> buttonList;
  std::vector<Weak<Toggle>> toggleList;
  std::vector<std::string> keyList;
  bool subscribedToKeyEvents = false;
};

// Returns a listener for these controls; null controls are skipped.
template <class... Controls>
Ref<ClickListener> ListenTo(const Ref<Controls>&... controls) {
  auto listener = New<ClickListener>();
  ((controls ? listener->Attach(static_cast<Controls*>(controls)) : void()), ...);
  return listener;
}
