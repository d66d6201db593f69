#pragma once
#include <any>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/object/Object.h"
#include "engine/object/Routine.h"

class Component;
class GameObject;
class World;

// A started routine. Can be awaited and stopped; a stopped one has ended.
class Run final : public Object {
 public:
  Run(Component* owner, Routine routine);
  bool KeepWaiting();
  bool HasEnded() const { return !routine || stopped; }
  void Stop();  // frees its locals and calls nothing; when it stops itself, after the running step

 private:
  friend class Component;
  friend class World;
  friend struct EndOfFrame;
  void Step(World& world);  // whoever calls it holds it

  const Weak<Component> owner;
  std::optional<Routine> routine;
  const std::int64_t startedIn;    // the frame whose step it has had inside the call
  std::vector<Weak<Run>> waiting;  // those that rest on this one: they go on in the frame in which it ends
  bool stepping = false, stopped = false, atEndOfFrame = false;
};

// What gives an object its behaviour. The hooks, in the order they come:
class Component : public Object {
 public:
  GameObject* gameObject = nullptr;

  void Remove();  // takes it from its object, at once

  bool IsEnabled() const { return enabled; }
  void SetEnabled(bool on);
  bool IsActiveAndEnabled() const { return running; }

  virtual void Created() {}  // inside the call that adds it, with its fields set; on inactive objects too
  virtual void Enabled() {}  // whenever "enabled and active in the tree" changes
  virtual void Disabled() {}
  virtual void Started() {}     // once, before the first Update or LateUpdate
  virtual void Update() {}      // once a frame while enabled
  virtual void LateUpdate() {}  // after the routines, by LateUpdateOrder
  virtual int LateUpdateOrder() const { return 0; }
  virtual void Destroyed() {}        // in the frame's last step, after Disabled
  virtual void ChildrenChanged() {}  // an object came below this one, left it, or changed its place among the others

  virtual void OnMessage(std::string_view /*message*/, const std::any& /*argument*/) {}
  virtual void ApplicationPaused(bool /*paused*/) {}
  virtual void ApplicationFocused(bool /*focused*/) {}
  virtual void ApplicationQuitting() {}

  // Runs its first step inside the call, then one a frame. Ends with the component, and when its object is switched
  // off. On an inactive object nothing starts, and a log line says so.
  Ref<Run> StartRoutine(Routine routine);
  void StopRoutines();

  // What the component made outside its own subtree, such as a command's panels, goes when it goes.
  template <class T>
  Ref<T> Own(Ref<T> made) {
    if constexpr (std::is_same_v<T, GameObject>) {
      OwnObject(made);
    } else {
      OwnObject(made->gameObject);
    }
    return made;
  }

 private:
  friend class GameObject;
  friend class Run;
  friend class World;
  void OwnObject(GameObject* object);
  void UpdateRunning();
  void CallLastHooks();
  void LetGo();

  std::vector<Ref<Run>> runs;
  std::vector<Weak<GameObject>> owned;
  unsigned hooks = 0;
  int updateSlot = -1, lateUpdateSlot = -1;
  bool enabled = true, running = false, started = false, begun = false;
};

namespace hook {
inline constexpr unsigned Started = 1, Update = 2, LateUpdate = 4;
}
// Which of the hooks that cost something each frame a class has. One that is not public was overridden, too.
template <class T>
constexpr unsigned HooksOf() {
  using None = void (Component::*)();
  unsigned hooks = 0;
  if constexpr (!requires { requires std::is_same_v<decltype(&T::Started), None>; }) hooks |= hook::Started;
  if constexpr (!requires { requires std::is_same_v<decltype(&T::Update), None>; }) hooks |= hook::Update;
  if constexpr (!requires { requires std::is_same_v<decltype(&T::LateUpdate), None>; }) hooks |= hook::LateUpdate;
  return hooks;
}

// The bare name of an object's class, and those of its bases, the nearest first.
const std::string& ClassName(const Object& object);
const std::vector<std::string>& ClassNames(const Object& object);
