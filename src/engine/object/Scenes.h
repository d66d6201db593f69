#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "engine/object/World.h"

// A scene is an object at the top of the world, named after it. The first one is the world's root: everything in it
// survives every load.
namespace Scenes {
enum class Mode { Single, Additive };  // Single destroys the scenes loaded before

// `build` fills a new scene. Scenes are numbered from 1 in the order of registration; 0 is the first scene.
void Register(std::string name, std::function<void(GameObject& scene)> build);
std::string NameOf(int number);

class Loading final : public Object {
 public:
  Loading(std::string name, Mode mode) : name(std::move(name)), mode(mode) {}
  bool KeepWaiting() const { return !done; }
  void Finish();

 private:
  const std::string name;
  const Mode mode;
  bool done = false;
};
// Creates the scene and raises `OnLoaded` at the start of the next frame.
Ref<Loading> Load(std::string name, Mode mode = Mode::Single);
// The same, but inside the call.
GameObject* LoadNow(std::string_view name, Mode mode = Mode::Single);

GameObject* Active();  // where objects without a parent go
GameObject* Find(std::string_view name);
void KeepForever(GameObject* object);  // moves it into the first scene
Event<void(GameObject& scene, Mode mode)>& OnLoaded();
}  // namespace Scenes
