#include "engine/device/Application.h"

#include "engine/files/Settings.h"
#include "engine/object/World.h"

namespace Application {
namespace {
struct State {
  bool paused = false, focused = true, quitting = false;
  std::string launchAddress;
  Event<void(const std::string&)> onDeepLink, onTrimMemory;
};
ProcessWide<State> state;

template <class Hook>
void NotifyComponents(const Hook& hook) {
  std::vector<Weak<Component>> all;  // a hook may destroy other components
  for (Component* component : World::Now().Root()->FindAllInChildren<Component>(GameObject::Search::All)) {
    all.emplace_back(component);
  }
  for (Component* component : all) {
    if (component) RunGuarded(component, [&] { hook(*component); });
  }
}
}  // namespace

void SetPaused(bool paused) {
  if (std::exchange(state->paused, paused) == paused) return;
  NotifyComponents([paused](Component& one) { one.ApplicationPaused(paused); });
  if (paused) Settings::Save();
}
void SetFocused(bool focused) {
  if (std::exchange(state->focused, focused) == focused) return;
  NotifyComponents([focused](Component& one) { one.ApplicationFocused(focused); });
}
bool IsPaused() { return state->paused; }

void Quit() { state->quitting = true; }
bool IsQuitting() { return state->quitting; }
void NotifyQuitting() {
  NotifyComponents([](Component& one) { one.ApplicationQuitting(); });
  Settings::Save();
}

const std::string& LaunchAddress() { return state->launchAddress; }
void SetLaunchAddress(std::string address) { state->launchAddress = std::move(address); }
Event<void(const std::string&)>& OnDeepLink() { return state->onDeepLink; }
Event<void(const std::string&)>& OnTrimMemory() { return state->onTrimMemory; }
}  // namespace Application
