#include "core/events/FallthroughEventManager.h"

#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"

void FallthroughEventManager::Created() {
  *instance = this;
  UiInput::SetFallThrough(gameObject);
  PointerEvents* events = PointerEvents::Of(gameObject);
  events->onPress.Add(this, &FallthroughEventManager::OnPress);
  events->onDrag.Add(this, &FallthroughEventManager::OnDrag);
  events->onClick.Add(this, [this](GameObject*) { Dispatch("OnClick"); });
  events->onDoubleClick.Add(this, [this](GameObject*) { Dispatch("OnDoubleClick"); });
}

void FallthroughEventManager::AddTarget(GameObject* receiver, EventFilter wants, int priority) {
  std::erase_if(targets, [](const Target& target) { return !target.receiver; });
  const auto known =
      std::find_if(targets.begin(), targets.end(), [&](const Target& t) { return t.receiver == receiver; });
  if (known != targets.end()) {
    known->wants = std::move(wants);
    known->priority = priority;
  } else {
    targets.push_back({receiver, std::move(wants), priority, nextId++});
  }
  std::sort(targets.begin(), targets.end(),
            [](const Target& a, const Target& b) { return std::pair(a.priority, a.id) < std::pair(b.priority, b.id); });
}
void FallthroughEventManager::RemoveTarget(GameObject* receiver) {
  std::erase_if(targets, [&](const Target& target) { return target.receiver == receiver; });
  if (pressed == receiver) pressed = nullptr;
}

GameObject* FallthroughEventManager::Dispatch(std::string_view event, const std::any& argument) {
  const auto now = targets;  // a copy: receivers may change the list
  for (const Target& target : now) {
    GameObject* const receiver = target.receiver;
    if (!receiver || !target.wants(event, argument)) continue;
    receiver->SendMessage(event, argument);
    return receiver;
  }
  return nullptr;
}

void FallthroughEventManager::OnPress(GameObject*, bool isPressed) {
  if (isPressed) {
    pressed = Dispatch("OnPress", true);
  } else if (GameObject* receiver = std::exchange(pressed, nullptr)) {
    receiver->SendMessage("OnPress", false);
  }
}
void FallthroughEventManager::OnDrag(GameObject*, Vector2 delta) {
  if (pressed) pressed->SendMessage("OnDrag", delta);
}
