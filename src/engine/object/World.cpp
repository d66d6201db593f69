/*
 * Runs the object tree frame by frame. Step advances the clock, raises the events for transfers,
 * input, layout and drawing, calls the components' hooks, steps the routines in two passes and
 * finally destroys what was marked. Hooks and routines can change the very lists that are being
 * walked, so the loops go by index, removals leave gaps, and the lists are tidied afterwards.
 */
#include "engine/object/World.h"

#include <unordered_set>

#include "engine/input/Input.h"
#include "engine/object/Clock.h"
#include "engine/object/Waits.h"
#include "engine/web/WebTransfer.h"

static World* current = nullptr;

World::World() {
  // Throwing here leaves the existing world current, as the destructor doesn't run for an
  // unfinished object.
  if (current) throw std::logic_error("a world exists already");
  current = this;
  root = Ref<GameObject>(new GameObject(""));
  root->UpdateActive();
}
static bool ending = false;
bool IsWorldEnding() { return ending || !World::Exists(); }
World::~World() {
  ending = true;
  // The order matters: last hooks can still use World::Now(), DestroyMarked takes what they have
  // marked, and current is cleared only after the process-wide state was reset.
  End({root});
  DestroyMarked();
  runs.clear();
  ProcessWideState::ResetAll();
  Clock::Reset();
  current = nullptr;
  ending = false;
}
World& World::Now() {
  if (!current) throw std::logic_error("there is no world");
  return *current;
}
bool World::Exists() { return current; }

// The slot holds the component's index in this line; a negative value means that it isn't listed.
void World::Line::Add(Component* component, int Component::* slot) {
  component->*slot = int(components.size());
  components.push_back(component);
}
void World::Line::Remove(Component* component, int Component::* slot) {
  if (component->*slot < 0) return;
  components[std::size_t(component->*slot)] = nullptr;
  component->*slot = -1;
  hasGaps = true;
}
// Components that a hook adds lie beyond count and wait for the next call. Gaps are closed only
// after the loop, so that no index shifts during it: [A, null, C] becomes [A, C], and C's slot
// changes from 2 to 1.
void World::Line::Call(void (Component::*hook)(), int Component::* slot) {
  const std::size_t count = components.size();
  for (std::size_t i = 0; i < count; ++i) {
    if (Component* component = components[i]) RunGuarded(component, [&] { (component->*hook)(); });
  }
  if (!std::exchange(hasGaps, false)) return;
  std::erase(components, nullptr);
  for (std::size_t i = 0; i < components.size(); ++i) components[i]->*slot = int(i);
}

void World::StartNew() {
  for (std::size_t i = 0; i < starting.size(); ++i) {  // a hook may enable more components
    Component* component = starting[i];
    // A component that was disabled before its start is skipped and leaves the list with the
    // others. The started flag makes a second entry harmless.
    if (!component || component->started || !component->running) continue;
    component->started = true;
    RunGuarded(component, [component] { component->Started(); });
  }
  starting.clear();
}

void World::Step(double seconds) {
  Clock::Advance(seconds);
  WebTransfer::Work();
  onTransfers.Raise();
  Input::NextFrame();
  onInput.Raise();
  StartNew();
  updating.Call(&Component::Update, &Component::updateSlot);
  StepRoutines(false);
  // Components enabled by Update or by a routine thus get Started before their first LateUpdate.
  StartNew();
  for (auto& [order, line] : lateUpdating) line.Call(&Component::LateUpdate, &Component::lateUpdateSlot);
  onLayout.Raise();
  onDraw.Raise();
  StepRoutines(true);
  DestroyMarked();
}

void World::StepRoutines(bool endOfFrame) {
  atEndOfFrame = endOfFrame;
  const std::size_t count = runs.size();
  for (std::size_t i = 0; i < count; ++i) {
    Run& run = *runs[i];  // the list keeps it in memory; ended runs are removed below
    if (run.atEndOfFrame != endOfFrame || (!endOfFrame && run.startedIn == Clock::Frame())) continue;
    // An EndOfFrame wait that must go on sets this again during the step. Otherwise the run
    // returns to the normal pass.
    run.atEndOfFrame = false;
    run.Step(*this);
    while (!woken.empty()) {
      // Steps may wake further runs, so the list is taken over and emptied until nothing new
      // appears.
      for (const auto& waiting : std::exchange(woken, {})) waiting->Step(*this);
    }
  }
  atEndOfFrame = false;
  if (std::exchange(someRunEnded, false)) {
    std::erase_if(runs, [](const Ref<Run>& run) { return run->HasEnded(); });
  }
}

void World::DestroyMarked() {
  // Last hooks may mark more objects, which are then destroyed in the same frame.
  while (!marked.empty()) {
    auto objects = std::exchange(marked, {});
    std::erase_if(objects, [](const Ref<GameObject>& object) {  // children are destroyed with their parents
      return !object || (object->parent && object->parent->IsMarked());
    });
    std::unordered_set<GameObject*> parents;
    for (const auto& object : objects) parents.insert(object->parent);
    for (GameObject* parent : parents) {
      // The parents drop the marked children before any last hook runs; the objects list keeps
      // them alive until End is through.
      std::erase_if(parent->children, [](const auto& child) { return child->marked; });
    }
    End(std::move(objects));
  }
}

// Calls the last hooks of all subtrees first, from the top, while all references are valid. Then the objects release
// each other, which breaks cycles between panels, buttons and listeners.
void World::End(std::vector<Ref<GameObject>> all) {
  std::unordered_set<const GameObject*> known;
  for (const auto& one : all) known.insert(one);
  const auto addChildren = [&](const GameObject& above) {
    for (const auto& child : above.children) {
      if (known.insert(child).second) all.push_back(child);
    }
  };
  for (std::size_t i = 0; i < all.size(); ++i) {
    // A copy, because hooks may add or remove components during the loop.
    const auto components = all[i]->components;
    for (const auto& component : components) {
      if (component->gameObject) component->CallLastHooks();  // an earlier hook may have removed it
    }
    addChildren(*all[i]);
    // At the last known object, the earlier ones are searched again. Anything new lengthens the
    // list, so the loop goes on; known keeps objects from being added twice.
    if (i + 1 < all.size()) continue;
    for (std::size_t above = 0; above < i; ++above) addChildren(*all[above]);  // children that hooks have created since
  }
  for (const auto& one : all) {
    for (const auto& component : std::exchange(one->components, {})) component->LetGo();
    one->life->destroyed = true;
  }
  for (const auto& one : all) {
    one->children.clear();
    one->parent = nullptr;
    one->activeInTree = false;
  }
}

// Constructed in frame 7 before the end pass, it ends in that frame's end pass. Constructed during
// that pass, from is 8, so the wait lasts until the next frame's.
EndOfFrame::EndOfFrame() : from(Clock::Frame() + (World::Now().atEndOfFrame ? 1 : 0)) {}
bool EndOfFrame::KeepWaiting() const {
  World& world = World::Now();
  if (world.atEndOfFrame && Clock::Frame() >= from) return false;
  if (world.stepping) world.stepping->atEndOfFrame = true;
  return true;
}
