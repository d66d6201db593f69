#include "engine/object/World.h"

#include <unordered_set>

#include "engine/input/Input.h"
#include "engine/object/Clock.h"
#include "engine/object/Log.h"
#include "engine/object/Waits.h"
#include "engine/web/WebTransfer.h"

static World* current = nullptr;

World::World() {
  if (current) throw std::logic_error("a world exists already");
  current = this;
  root = Ref<GameObject>(new GameObject(""));
  root->UpdateActive();
}
World::~World() {
  End(root);
  DestroyMarked();
  runs.clear();
  ProcessWideState::ResetAll();
  current = nullptr;
}
World& World::Now() { return *current; }
bool World::Exists() { return current; }

void World::ReportError(const std::exception& error, const Object* where) {
  ++errors;
  Log(LogLevel::Exception, (where ? ClassName(*where) + ": " : std::string()) + error.what());
}
template <class Action>
void World::Guard(const Object* where, const Action& action) {
  try {
    action();
  } catch (const std::exception& error) {
    ReportError(error, where);
  }
}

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
void World::Line::Call(World& world, void (Component::*hook)(), int Component::* slot) {
  const std::size_t count = components.size();
  for (std::size_t i = 0; i < count; ++i) {
    if (Component* component = components[i]) world.Guard(component, [&] { (component->*hook)(); });
  }
  if (!std::exchange(hasGaps, false)) return;
  std::erase(components, nullptr);
  for (std::size_t i = 0; i < components.size(); ++i) components[i]->*slot = int(i);
}

void World::StartNew() {
  for (std::size_t i = 0; i < starting.size(); ++i) {  // a hook may switch on more
    Component* component = starting[i];
    if (!component || component->started || !component->running) continue;
    component->started = true;
    Guard(component, [&] { component->Started(); });
  }
  starting.clear();
}

void World::Step(double seconds) {
  Clock::Advance(seconds);
  WebTransfer::Work();
  Guard(nullptr, [&] { onTransfers.Raise(); });
  Input::NextFrame();
  Guard(nullptr, [&] { onInput.Raise(); });
  StartNew();
  updating.Call(*this, &Component::Update, &Component::updateSlot);
  StepRoutines(false);
  StartNew();
  for (auto& [order, line] : lateUpdating) line.Call(*this, &Component::LateUpdate, &Component::lateUpdateSlot);
  Guard(nullptr, [&] { onLayout.Raise(); });
  Guard(nullptr, [&] { onDraw.Raise(); });
  StepRoutines(true);
  DestroyMarked();
}

void World::StepRoutines(bool endOfFrame) {
  atEndOfFrame = endOfFrame;
  const std::size_t count = runs.size();
  for (std::size_t i = 0; i < count; ++i) {
    const Ref<Run> run = runs[i];
    if (run->atEndOfFrame != endOfFrame) continue;
    run->atEndOfFrame = false;
    run->Step();
    while (!woken.empty()) {
      for (const auto& waiting : std::exchange(woken, {})) waiting->Step();
    }
  }
  atEndOfFrame = false;
  std::erase_if(runs, [](const Ref<Run>& run) { return run->HasEnded(); });
}

void World::DestroyMarked() {
  while (!marked.empty()) {
    const auto objects = std::exchange(marked, {});
    std::unordered_set<GameObject*> parents;
    for (const auto& object : objects) {
      if (object && object->parent) parents.insert(object->parent);
    }
    for (GameObject* parent : parents) {
      std::erase_if(parent->children, [](const auto& child) { return child->marked; });
    }
    for (const auto& object : objects) End(object);
  }
}

// First every hook of the subtree, from the top, while all references still hold; then the parts let go of each
// other, which cuts the cycles between panels, buttons and listeners.
void World::End(GameObject* object) {
  if (!object) return;
  const Ref<GameObject> kept(object);
  std::vector<Ref<GameObject>> all{kept};
  for (std::size_t i = 0; i < all.size(); ++i) {
    const auto components = all[i]->components;
    for (const auto& component : components) {
      Guard(component, [&] {
        component->enabled = false;
        component->UpdateRunning();
        component->Destroyed();
      });
      for (GameObject* made : std::exchange(component->owned, {})) {
        if (made) made->Destroy();
      }
    }
    for (const auto& child : all[i]->children) all.push_back(child);
  }
  for (const auto& one : all) {
    for (const auto& component : std::exchange(one->components, {})) {
      component->StopRoutines();
      component->life->destroyed = true;
      component->gameObject = nullptr;
    }
    one->life->destroyed = true;
  }
  for (const auto& one : all) {
    one->children.clear();
    one->parent = nullptr;
    one->activeInTree = false;
  }
}

EndOfFrame::EndOfFrame() : from(Clock::Frame() + (World::Now().atEndOfFrame ? 1 : 0)) {}
bool EndOfFrame::KeepWaiting() const {
  World& world = World::Now();
  if (world.atEndOfFrame && Clock::Frame() >= from) return false;
  if (world.stepping) world.stepping->atEndOfFrame = true;
  return true;
}
