/*
 * Steps routines and takes components through their life, with World holding the lists that drive
 * both. UpdateRunning compares the wanted state with the current one, and there a component enters
 * or leaves the update lists. A started run is listed by its component and by the world; Step
 * advances it and calls Stop once it has ended. Hooks and steps may change these lists, so they
 * are detached, or references held, where a call could pull them away.
 */
#include "engine/object/Component.h"

#include <cstdlib>
#include <cxxabi.h>
#include <typeindex>
#include <unordered_map>

#include "engine/object/Clock.h"
#include "engine/object/Log.h"
#include "engine/object/World.h"

Run::Run(Component* owner, Routine r) : owner(owner), routine(std::move(r)), startedIn(Clock::Frame()) {}

// Returns true until the run has ended. When called during another run's step, it also notes that
// run as a waiter, once however often it asks, so that Step can pass it to world.woken at the end.
bool Run::KeepWaiting() {
  if (HasEnded()) return false;
  Run* asking = World::Now().stepping;
  const auto isAsking = [asking](Run* run) { return run == asking; };
  if (asking && asking != this && std::none_of(waiting.begin(), waiting.end(), isAsking)) waiting.emplace_back(asking);
  return true;
}

void Run::Step(World& world) {
  if (HasEnded() || stepping) return;
  // Steps nest, because StartRoutine takes the first step at once: if A starts B, world.stepping
  // goes from A to B and back to A.
  Run* const outer = std::exchange(world.stepping, this);
  stepping = true;
  // Stays false if the step throws, which ends the run.
  bool goesOn = false;
  RunGuarded(owner, [&] { goesOn = routine->KeepWaiting(); });
  stepping = false;
  world.stepping = outer;
  if (goesOn && !stopped) return;
  // If the routine was stopped during its own step, that Stop left it in memory; this second call
  // frees it.
  Stop();
  for (const auto& run : std::exchange(waiting, {})) {
    if (run) world.woken.emplace_back(static_cast<Run*>(run));
  }
}

void Run::Stop() {
  // Erasing the run from its owner's list may drop the last other reference.
  const Ref<Run> kept(this);
  stopped = true;
  if (World::Exists()) World::Now().someRunEnded = true;
  if (owner) std::erase_if(owner->runs, [this](const Ref<Run>& run) { return &*run == this; });
  if (!stepping) routine.reset();  // a running coroutine must not be freed
}

Ref<Run> Component::StartRoutine(Routine routine) {
  Ref<Run> run = New<Run>(this, std::move(routine));
  if (!gameObject || !gameObject->IsActiveInTree()) {
    Log(LogLevel::Warning, "A routine was started on an inactive object: " + ClassName(*this));
    run->Stop();
    return run;
  }
  // Listed before the first step, so that a Stop inside that step finds the entry and removes it.
  runs.push_back(run);
  World::Now().runs.push_back(run);
  run->Step(World::Now());
  return run;
}
void Component::StopRoutines() {
  // Run::Stop erases from this list, so the loop must walk a detached one.
  for (const auto& run : std::exchange(runs, {})) run->Stop();
}

void Component::Remove() {
  if (!gameObject) return;
  const Ref<Component> kept(this);
  CallLastHooks();
  if (gameObject) std::erase_if(gameObject->components, [this](const auto& one) { return &*one == this; });
  LetGo();
}
// Calls Disabled if the component was running, then Destroyed, then marks the owned objects for
// destruction. gameObject is still set during the hooks; LetGo clears it afterwards.
void Component::CallLastHooks() {
  enabled = begun = false;  // so that another component's last hook can't enable this one again
  UpdateRunning();
  RunGuarded(this, [this] { Destroyed(); });
  for (GameObject* made : std::exchange(owned, {})) {
    if (made) made->Destroy();
  }
}
void Component::LetGo() {
  StopRoutines();
  life->destroyed = true;
  gameObject = nullptr;
}

void Component::OwnObject(GameObject* object) {
  std::erase_if(owned, [](const auto& one) { return !one; });
  owned.emplace_back(object);
}

void Component::SetEnabled(bool on) {
  enabled = on;
  // Before Begin only the flag is stored, and Begin applies it.
  if (begun) UpdateRunning();
}
void Component::UpdateRunning() {
  const bool now = enabled && gameObject && gameObject->IsActiveInTree();
  if (now == running) return;
  running = now;
  World& world = World::Now();
  if (now) {
    // Registered before Enabled is called, so that a hook that disables the component again finds
    // the entries to remove. LateUpdateOrder must return the same value for adding and removing,
    // as it selects the list.
    if (hooks & hook::Update) world.updating.Add(this, &Component::updateSlot);
    if (hooks & hook::LateUpdate) world.lateUpdating[LateUpdateOrder()].Add(this, &Component::lateUpdateSlot);
    if (!started && hooks) world.starting.emplace_back(this);
    RunGuarded(this, [this] { Enabled(); });
  } else {
    if (hooks & hook::Update) world.updating.Remove(this, &Component::updateSlot);
    if (hooks & hook::LateUpdate) world.lateUpdating[LateUpdateOrder()].Remove(this, &Component::lateUpdateSlot);
    RunGuarded(this, [this] { Disabled(); });
  }
}

static void AddNames(const std::type_info& type, std::vector<std::string>& names) {
  char* text = abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr);
  std::string name = text ? text : type.name();
  std::free(text);
  // Template arguments go first, because they may contain scopes: ui::List<game::Item> becomes
  // ui::List, then List. The other order would leave Item>.
  if (const auto arguments = name.find('<'); arguments != name.npos) name.erase(arguments);
  if (const auto scope = name.rfind(':'); scope != name.npos) name.erase(0, scope + 1);
  names.push_back(std::move(name));
  // The Itanium C++ ABI has one type for classes with a single plain base and another for several
  // or virtual bases. A class without bases matches neither, which ends the recursion.
  if (auto* single = dynamic_cast<const abi::__si_class_type_info*>(&type)) {
    AddNames(*single->__base_type, names);
  } else if (auto* several = dynamic_cast<const abi::__vmi_class_type_info*>(&type)) {
    for (unsigned i = 0; i < several->__base_count; ++i) AddNames(*several->__base_info[i].__base_type, names);
  }
}
const std::vector<std::string>& ClassNames(const Object& object) {
  static std::unordered_map<std::type_index, std::vector<std::string>> known;
  const std::type_info& type = typeid(object);
  // An empty entry means a type not seen before. Returned references stay valid, because
  // unordered_map doesn't move its elements when it grows.
  std::vector<std::string>& names = known[type];
  if (names.empty()) AddNames(type, names);
  return names;
}
const std::string& ClassName(const Object& object) { return ClassNames(object).front(); }
