#pragma once
#include <any>
#include <functional>
#include <string_view>
#include <vector>

#include "engine/object/Component.h"
#include "engine/object/ProcessWide.h"
#include "engine/object/Transform.h"

// Passes touches that hit no widget to the objects of the world that want them: the aim, the swing meter, the map. They
// arrive as the messages "OnPress", "OnDrag", "OnClick" and "OnDoubleClick".
class FallthroughEventManager final : public Component {
 public:
  using EventFilter = std::function<bool(std::string_view event, const std::any& argument)>;

  static FallthroughEventManager* Instance() { return *instance; }

  // Lower priorities are asked first, then older targets. Adding a receiver again only changes its filter and priority.
  void AddTarget(GameObject* receiver, EventFilter wants, int priority);
  void RemoveTarget(GameObject* receiver);

 private:
  struct Target {
    Weak<GameObject> receiver;
    EventFilter wants;
    int priority, id;
  };

  void Created() override;
  GameObject* Dispatch(std::string_view event, const std::any& argument = {});
  void OnPress(GameObject* self, bool isPressed);
  void OnDrag(GameObject* self, Vector2 delta);

  std::vector<Target> targets;
  Weak<GameObject> pressed;  // took the press, and gets its drags and release
  int nextId = 0;

  static inline ProcessWide<Weak<FallthroughEventManager>> instance;
};
