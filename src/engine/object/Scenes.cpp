/*
 * Builds scenes from registered plans and tracks the loaded ones weakly. `Load` only queues a
 * `Loading` on the world's `onTransfers`; its `Finish` then runs `LoadNow`, which does the work.
 * The root isn't in `loaded`, so a single load spares it.
 */
#include "engine/object/Scenes.h"

#include "engine/object/Log.h"

namespace Scenes {
namespace {
struct Plan {
  std::string name;
  std::function<void(GameObject& scene)> build;
};
ProcessWide<std::vector<Plan>> plans;
ProcessWide<std::vector<Weak<GameObject>>> loaded;
ProcessWide<Event<void(GameObject& scene, Mode mode)>> onLoaded;
}  // namespace

void Register(std::string name, std::function<void(GameObject& scene)> build) {
  plans->push_back({std::move(name), std::move(build)});
}
// Number 1 is `plans[0]`; an unknown number throws from `at`.
std::string NameOf(int number) {
  if (number == 0) return World::Now().Root()->name;
  return plans->at(std::size_t(number - 1)).name;
}

void Loading::Finish() {
  // Removed first, so that a later raise doesn't load the scene again.
  World::Now().onTransfers.Remove(this, &Loading::Finish);
  done = true;
  LoadNow(name, mode);
}
Ref<Loading> Load(std::string name, Mode mode) {
  const auto loading = New<Loading>(std::move(name), mode);
  World::Now().onTransfers.AddKeeping(&*loading, &Loading::Finish);
  return loading;
}

GameObject* LoadNow(std::string_view name, Mode mode) {
  World& world = World::Now();
  if (mode == Mode::Single) {
    // The list is emptied before the loop, so a scene added during destruction can't disturb the
    // iteration.
    for (GameObject* before : std::exchange(*loaded, {})) {
      if (before) before->Destroy();
    }
  }
  const auto scene = GameObject::Create(std::string(name), world.Root());
  loaded->emplace_back(scene);
  // Set before `build`, so that objects without a parent land in the new scene; an additive load
  // leaves the top as it was.
  if (mode == Mode::Single) world.SetTop(scene);
  // Of two plans with the same name, the first registered wins.
  const auto plan = std::find_if(plans->begin(), plans->end(), [&](const Plan& one) { return one.name == name; });
  if (plan != plans->end()) {
    RunGuarded(scene, [&] { plan->build(*scene); });  // `OnLoaded` is raised even if `build` throws
  } else {
    Log(LogLevel::Error, "There is no scene \"" + scene->name + "\": it starts empty.");
  }
  onLoaded->Raise(*scene, mode);
  return scene;
}

GameObject* Active() { return World::Now().Top(); }
GameObject* Find(std::string_view name) {
  for (GameObject* scene : *loaded) {
    if (scene && !scene->IsMarked() && scene->name == name) return scene;
  }
  GameObject* first = World::Now().Root();
  return first->name == name ? first : nullptr;
}
void KeepForever(GameObject* object) { object->SetParent(World::Now().Root(), GameObject::Placing::KeepWorld); }
Event<void(GameObject& scene, Mode mode)>& OnLoaded() { return *onLoaded; }
}  // namespace Scenes
