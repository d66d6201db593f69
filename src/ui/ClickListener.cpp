/*
 * Collects clicks, toggle changes, keys and back presses as objects in one queue, which a routine
 * empties with Pop. New entries go through Queue, which stores the object and then raises onClick.
 * The lists of attached controls prevent double subscriptions and tell what to release later. For
 * the back key, a listener also enters itself in the process-wide armedListeners, so that each can
 * find out whether another is in front of it. A back press disarms the listener that takes it, so
 * it must be armed again for the next one, as NextOrBack does.
 */
#include "ui/ClickListener.h"

#include "core/events/ApplicationEventManager.h"
#include "core/logging/DebugUtils.h"
#include "engine/ui/PanelDrawing.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "ui/BackKey.h"

template <class T>
static bool Contains(const std::vector<Weak<T>>& list, const T* one) {
  return std::any_of(list.begin(), list.end(), [one](const Weak<T>& other) { return static_cast<T*>(other) == one; });
}
template <class T>
static bool Remove(std::vector<Weak<T>>& list, const T* one) {
  return std::erase_if(list, [one](const Weak<T>& other) { return static_cast<T*>(other) == one; }) > 0;
}
static bool IsPresent(const Object* control) {
  if (!Exists(control)) DebugUtils::LogWarning("Broken Reference");
  return Exists(control);
}

ClickListener::ClickListener(bool listenToDeviceKeys) {
  if (listenToDeviceKeys) EnableDeviceKeys();
}

void ClickListener::Attach(GameObject* object) {
  if (!IsPresent(object) || Contains(gameObjects, object)) return;
  PointerEvents::Of(object)->onClick.AddKeeping(this, &ClickListener::OnObjectClick);
  gameObjects.emplace_back(object);
}
void ClickListener::Attach(Button* button) {
  if (!IsPresent(button) || Contains(buttonList, button)) return;
  // A button is heard through its object, so attaching both the button and its object still
  // subscribes once.
  Attach(button->gameObject);
  buttonList.emplace_back(button);
}
void ClickListener::Attach(Toggle* toggle) {
  if (!IsPresent(toggle) || Contains(toggleList, toggle)) return;
  toggle->onChange.AddKeeping(this, &ClickListener::OnToggleChange);
  toggleList.emplace_back(toggle);
}
void ClickListener::AttachKey(const std::string& key) {
  if (std::find(keyList.begin(), keyList.end(), key) != keyList.end()) return;
  keyList.push_back(key);
  // `exchange` returns the old flag: the first key finds false and subscribes, and later keys stop
  // here.
  if (std::exchange(subscribedToKeyEvents, true)) return;
  ApplicationEventManager::processKeys->Add(this, &ClickListener::OnKeyPress);
}

void ClickListener::Detach(GameObject* object) {
  if (!Remove(gameObjects, object) || !Exists(object)) return;
  PointerEvents::Of(object)->onClick.Remove(this, &ClickListener::OnObjectClick);
}
void ClickListener::Detach(Button* button) {
  if (Remove(buttonList, button) && Exists(button)) Detach(button->gameObject);
}
void ClickListener::Detach(Toggle* toggle) {
  if (Remove(toggleList, toggle) && Exists(toggle)) toggle->onChange.Remove(this, &ClickListener::OnToggleChange);
}
void ClickListener::DetachKey(const std::string& key) {
  // Unsubscribes with the last key. With keys A and B, removing A stops because the list isn't
  // empty, and removing B clears the flag and unsubscribes. An unknown key stops at the first
  // test.
  if (!std::erase(keyList, key) || !keyList.empty() || !std::exchange(subscribedToKeyEvents, false)) return;
  ApplicationEventManager::processKeys->Remove(this, &ClickListener::OnKeyPress);
}
void ClickListener::DetachAll() {
  // The controls keep the listener alive, so detaching the last one could otherwise destroy it in
  // the middle of this method.
  const Ref<ClickListener> kept(this);
  // Buttons need no Detach here, because their objects are in gameObjects as well. The loops below
  // run over copies, since Detach erases from the lists themselves.
  buttonList.clear();
  for (const auto& object : std::vector(gameObjects)) Detach(static_cast<GameObject*>(object));
  for (const auto& toggle : std::vector(toggleList)) Detach(static_cast<Toggle*>(toggle));
  gameObjects.clear();
  toggleList.clear();
  keyList.clear();  // the subscription to keys stays
}

// Takes over the controls and keys, but neither the queued clicks nor the armed back key.
void ClickListener::Append(const ClickListener* other) {
  if (!other) return;
  for (GameObject* object : other->gameObjects) Attach(object);
  for (Button* button : other->buttonList) Attach(button);
  for (Toggle* toggle : other->toggleList) Attach(toggle);
  for (const std::string& key : other->keyList) AttachKey(key);
}
void ClickListener::DetachFrom(const ClickListener* other) {
  if (!other) return;
  for (GameObject* object : other->gameObjects) Detach(object);
  for (Button* button : other->buttonList) Detach(button);
  for (Toggle* toggle : other->toggleList) Detach(toggle);
  for (const std::string& key : other->keyList) DetachKey(key);
}

Ref<GameObject> ClickListener::Peek() const { return clickEvents.empty() ? nullptr : clickEvents.front(); }
Ref<GameObject> ClickListener::Pop() {
  // Held as a Ref, so that the object outlives its place in the queue.
  const Ref<GameObject> first = Peek();
  if (!clickEvents.empty()) clickEvents.pop_front();
  return first;
}
void ClickListener::FakeClick(GameObject* object) { Queue(Ref<GameObject>(object)); }

void ClickListener::Queue(const Ref<GameObject>& object) {
  const Ref<ClickListener> kept(this);  // a handler may release this listener
  // Stored before the event is raised, so that a handler already finds the entry in the queue.
  clickEvents.push_back(object);
  onClick.Raise();
}
// When the player switches tabs, only the new tab is queued. A click on the replaced tab is removed, if it's still
// queued.
void ClickListener::OnToggleChange(Toggle* toggle) {
  // A toggle is replaced if it is off while another attached toggle of its group is on. With tabs
  // A and B, a change of A to off while B is on removes A from the queue, and the change of B to
  // on queues B. A toggle that goes off without such a successor is queued like any other change.
  const bool isReplaced =
      !toggle->Value() && toggle->group && std::ranges::any_of(toggleList, [toggle](const Toggle* other) {
        return other && other->group == toggle->group && other->Value();
      });
  if (!isReplaced) return Queue(Ref<GameObject>(toggle->gameObject));
  std::erase(clickEvents, toggle->gameObject);
}

// ---- The back key
namespace {
struct ArmedListener {
  Weak<ClickListener> listener;
  // Pointers and not copies, so that controls attached after arming count too. They may be
  // followed only while `listener` isn't null.
  const std::vector<Weak<GameObject>>* objects;  // both lists belong to the listener
  const std::vector<Weak<Toggle>>* toggles;

  std::vector<GameObject*> ControlsInSight() const {
    std::vector<GameObject*> controls;
    const auto add = [&](GameObject* control) {
      // Tests the alpha as well, because BasePanel::Hide leaves the object active and only makes
      // its panels transparent.
      const UiPanel* panel = control && control->IsActiveInTree() ? UiPanel::Of(control) : nullptr;
      if (panel && panel->Alpha() > 0) controls.push_back(control);
    };
    for (GameObject* object : *objects) add(object);
    for (const Toggle* toggle : *toggles) add(toggle ? toggle->gameObject : nullptr);
    return controls;
  }
};
ProcessWide<std::vector<ArmedListener>> armedListeners;
}  // namespace

// The key belongs to the frontmost panel, even if the screen below has started to listen later.
static bool IsBehindAnother(const ArmedListener& listener) {
  const auto panels = PanelsFromBackToFront();
  const auto placeOf = [&](const ArmedListener& one) {
    // A listener ranks by its frontmost control: with controls on panels 1 and 3 its place is 3,
    // ahead of a listener on panel 2. One with nothing in sight stays at -1, behind those that
    // have a visible control.
    std::ptrdiff_t place = -1;
    for (const GameObject* control : one.ControlsInSight()) {
      place = std::max(place, std::ranges::find(panels, UiPanel::Of(control)) - panels.begin());
    }
    return place;
  };
  const std::ptrdiff_t own = placeOf(listener);
  // The comparison is strict, so neither the listener's own entry nor another listener on the same
  // panel blocks it. The weak pointer is tested first, because placeOf reads lists that die with
  // their listener.
  return std::ranges::any_of(*armedListeners,
                             [&](const ArmedListener& other) { return other.listener && placeOf(other) > own; });
}

void ClickListener::EnableDeviceKeys() {
  ApplicationEventManager::onDeviceBack->Add(this, &ClickListener::OnDeviceBack);
  // Drops the entries of listeners that were destroyed while armed.
  std::erase_if(*armedListeners, [](const ArmedListener& one) { return !one.listener; });
  armedListeners->push_back({this, &gameObjects, &toggleList});
}
void ClickListener::DisableDeviceKeys() {
  ApplicationEventManager::onDeviceBack->Remove(this, &ClickListener::OnDeviceBack);
  // The address of its list identifies the listener's entry.
  const auto own = std::ranges::find(*armedListeners, &gameObjects, &ArmedListener::objects);
  if (own != armedListeners->end()) armedListeners->erase(own);
}
DeviceKeyEvent ClickListener::OnDeviceBack() {
  const ArmedListener self{this, &gameObjects, &toggleList};
  if (IsBehindAnother(self)) return DeviceKeyEvent::Unhandled;
  return TakeBackKey(self.ControlsInSight(), [this] {
    // Must come before Queue, whose handlers may arm the listener again for the next press. In the
    // other order, that would be undone at once.
    DisableDeviceKeys();
    Queue(Ref<GameObject>(ApplicationEventManager::AndroidBackKeyObject()));
    return DeviceKeyEvent::Handled;
  });
}
bool ClickListener::OnKeyPress(const std::string& key) {
  const Ref<GameObject> pressed = GameObject::Create(key);
  pressed->Destroy();  // receivers read its name, which stays readable
  Queue(pressed);
  return true;
}

void ClickListener::EnableButton(Button* button, bool enabled) {
  if (Exists(button) && button->IsEnabled() != enabled) button->SetEnabled(enabled);
}
void ClickListener::EnableButtonsInList(const std::vector<Button*>& buttons, bool enabled) {
  for (Button* button : buttons) EnableButton(button, enabled);
}
void ClickListener::EnableAllButtons(bool enabled) {
  for (GameObject* object : gameObjects) {
    // A button that is also in buttonList is met twice, but the second time EnableButton finds
    // nothing to change.
    if (object) EnableButton(object->Find<Button>(), enabled);
  }
  for (Button* button : buttonList) EnableButton(button, enabled);
  for (Toggle* toggle : toggleList) {
    if (toggle && toggle->IsEnabled() != enabled) toggle->SetEnabled(enabled);
  }
}

static void EnableCollider(const GameObject* object, bool enabled) {
  Collider* collider = object ? object->Find<Collider>() : nullptr;
  if (collider && collider->IsEnabled() != enabled) collider->SetEnabled(enabled);
}
void ClickListener::EnableGameObject(GameObject* object) { EnableCollider(object, true); }
void ClickListener::DisableGameObject(GameObject* object) { EnableCollider(object, false); }
void ClickListener::EnableAllColliders(bool enabled) {
  for (GameObject* object : gameObjects) EnableCollider(object, enabled);
  for (Button* button : buttonList) {
    if (button) EnableCollider(button->gameObject, enabled);
  }
  for (Toggle* toggle : toggleList) {
    if (toggle) EnableCollider(toggle->gameObject, enabled);
  }
}

// Releases the back key even if the waiting routine is stopped.
class ArmedBackKey {
 public:
  explicit ArmedBackKey(ClickListener* listener) : listener(listener) { listener->EnableDeviceKeys(); }
  ArmedBackKey(const ArmedBackKey&) = delete;
  // After a back press the listener has already disarmed itself, and this call finds no entry to
  // erase.
  ~ArmedBackKey() { listener->DisableDeviceKeys(); }

 private:
  // A strong reference, so that the listener still exists when the destructor disarms it.
  const Ref<ClickListener> listener;
};
RoutineOf<Ref<GameObject>> ClickListener::NextOrBack() {
  {
    // The block ends the arming before Pop. If something is queued already, the wait is over at
    // once and the oldest entry is returned, which needn't be a back press.
    const ArmedBackKey armed(this);
    co_await *this;
  }
  co_return Pop();
}
