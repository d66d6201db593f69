/*
 * Keeps a list of the scenes being loaded, by name. Both ways of loading enter the name before
 * they call the engine, and the engine's loaded event takes it out again. Init() must subscribe to
 * that event before the first load, or names would stay in the list, IsLevelLoading() would remain
 * true and a second load of the same scene would throw.
 */
#include "core/app/JexSceneManager.h"

#include "core/logging/DebugUtils.h"
#include "engine/object/Waits.h"
#include "services/ErrorTrackingManager.h"

namespace JexSceneManager {
static ProcessWide<std::vector<std::string>> loadingScenes;

static void OnSceneLoaded(GameObject& scene, Scenes::Mode) {
  DebugUtils::Log(std::to_string(Clock::Frame()) + ": OnSceneLoaded " + scene.name);
  const auto loading = std::find(loadingScenes->begin(), loadingScenes->end(), scene.name);
  // A scene that was loaded without Record() isn't in the list and is ignored.
  if (loading != loadingScenes->end()) loadingScenes->erase(loading);
}
void Init() { Scenes::OnLoaded().Add(World::Now().Root(), OnSceneLoaded); }
bool IsLevelLoading() { return !loadingScenes->empty(); }

static void Record(const std::string& name) {
  if (std::find(loadingScenes->begin(), loadingScenes->end(), name) != loadingScenes->end()) {
    throw JexSceneManagerException("Scene " + name + " is already loading.");
  }
  loadingScenes->push_back(name);
}
GameObject* LoadScene(const std::string& name, Scenes::Mode mode) {
  Record(name);
  return Scenes::LoadNow(name, mode);
}
// Numbers become names first, so a scene can't be entered under two different keys.
GameObject* LoadScene(int number, Scenes::Mode mode) { return LoadScene(Scenes::NameOf(number), mode); }
Ref<Scenes::Loading> LoadSceneAsync(const std::string& name, Scenes::Mode mode) {
  Record(name);
  return Scenes::Load(name, mode);
}
Ref<Scenes::Loading> LoadSceneAsync(int number, Scenes::Mode mode) {
  return LoadSceneAsync(Scenes::NameOf(number), mode);
}

// The strings are taken by value because the routine outlives the call that starts it.
Routine LoadAndWaitForScene(std::string name, std::string source, Scenes::Mode mode) {
  source += "--JexSceneManager.LoadAndWaitForScene(name";
  // With the source "A.Run" and the scene "Menu" this gives
  // "A.Run--JexSceneManager.LoadAndWaitForScene(name = Menu) - Started".
  ErrorTrackingManager::LeaveBreadcrumb(source + " = " + name + ") - Started");
  co_await LoadSceneAsync(name, mode);
  while (IsLevelLoading()) co_await NextFrame();
  // The loop above waits for every recorded scene, not just this one; then one more frame passes.
  co_await NextFrame();
  ErrorTrackingManager::LeaveBreadcrumb(source + "=" + name + ") - Ended");
}
Routine LoadAndWaitForScene(int number, std::string source, Scenes::Mode mode) {
  source += "--JexSceneManager.LoadAndWaitForScene(index = " + std::to_string(number);
  ErrorTrackingManager::LeaveBreadcrumb(source + ") - Started");
  co_await LoadSceneAsync(number, mode);
  co_await NextFrame();
  co_await NextFrame();
  ErrorTrackingManager::LeaveBreadcrumb(source + ") - Ended");
}
}  // namespace JexSceneManager
