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
  void Stop();  // frees the routine without resuming it; if called by the routine itself, after its current step

 private:
  friend class Component;
  friend class World;
  friend struct EndOfFrame;
  void Step(World& world);  // the caller must hold a reference

  const Weak<Component> owner;
  std::optional<Routine> routine;
  const std::int64_t startedIn;    // the frame in which it was started and took its first step
  std::vector<Weak<Run>> waiting;  // runs that await this one; they continue in the frame in which it ends
  bool stepping = false, stopped = false, atEndOfFrame = false;
};

// Gives an object its behaviour. The hooks, in the order of their calls:
class Component : public Object {
 public:
  GameObject* gameObject = nullptr;

  void Remove();  // removes the component from its object at once

  bool IsEnabled() const { return enabled; }
  void SetEnabled(bool on);
  bool IsActiveAndEnabled() const { return running; }

  virtual void Created() {}  // while the component is added, after its fields are set; also on inactive objects
  virtual void Enabled() {}  // whenever "enabled and active in the tree" changes
  virtual void Disabled() {}
  virtual void Started() {}     // once, before the first Update or LateUpdate
  virtual void Update() {}      // once a frame while enabled
  virtual void LateUpdate() {}  // after the routines, by LateUpdateOrder
  virtual int LateUpdateOrder() const { return 0; }
  virtual void Destroyed() {}        // in the frame's last step, after Disabled
  virtual void ChildrenChanged() {}  // a child of the object was added, removed or moved among its siblings

  virtual void OnMessage(std::string_view /*message*/, const std::any& /*argument*/) {}
  virtual void ApplicationPaused(bool /*paused*/) {}
  virtual void ApplicationFocused(bool /*focused*/) {}
  virtual void ApplicationQuitting() {}

  // Runs the first step inside the call, then one per frame. The routine ends with the component, and when its object
  // is deactivated. On an inactive object it doesn't start, which is logged.
  Ref<Run> StartRoutine(Routine routine);
  void StopRoutines();

  // Destroys `made` together with this component. For objects outside its subtree, such as a command's panels.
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
// The hooks with a cost per frame that a class overrides. A hook that isn't public counts as overridden.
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
