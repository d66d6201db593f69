#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "engine/object/Event.h"
#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"

// The tree of all objects, and the frame that updates it. Only one world exists at a time.
class World {
 public:
  World();
  ~World();  // destroys all objects, then resets process-wide state
  World(const World&) = delete;
  World& operator=(const World&) = delete;
  static World& Now();
  static bool Exists();

  GameObject* Root() { return root; }

  // One frame, in this order. The engine's other parts do their share in the events.
  void Step(double seconds = 1 / 60.0);
  Event<void()> onTransfers;  // 1. finished transfers are delivered
  Event<void()> onInput;      // 2. input becomes clicks, keys and drags
                              // 3. Update, 4. routines, 5. LateUpdate
  Event<void()> onLayout;     // 6. one layout pass over what changed,
  Event<void()> onDraw;       //    then drawing
                              // 7. routines waiting for the end of the frame, 8. destruction

  // Where new objects without a parent go; the scenes set it.
  void SetTop(GameObject* object) { top = object; }
  GameObject* Top() { return top ? static_cast<GameObject*>(top) : static_cast<GameObject*>(root); }

  // The number of exceptions in routines, handlers and hooks. Tests expect none.
  int Errors() const { return errors; }

 private:
  friend class Component;
  friend class GameObject;
  friend class Guard;
  friend class Run;
  friend struct EndOfFrame;

  // Components with the same hook per frame, in the order in which they were enabled.
  struct Line {
    std::vector<Component*> components;
    bool hasGaps = false;
    void Add(Component* component, int Component::* slot);
    void Remove(Component* component, int Component::* slot);
    void Call(void (Component::*hook)(), int Component::* slot);
  };
  void StartNew();
  void StepRoutines(bool endOfFrame);
  void DestroyMarked();
  void End(std::vector<Ref<GameObject>> objects);

  Ref<GameObject> root;
  Weak<GameObject> top;
  Line updating;
  std::map<int, Line> lateUpdating;
  std::vector<Weak<Component>> starting;
  std::vector<Ref<Run>> runs;
  std::vector<Ref<Run>> woken;
  std::vector<Ref<GameObject>> marked;
  Run* stepping = nullptr;
  bool atEndOfFrame = false, someRunEnded = false;
  int errors = 0;
};
