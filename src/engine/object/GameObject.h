#pragma once
#include <any>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Component.h"
#include "engine/object/Transform.h"

struct TemplateNode;

// A named node in a scene's tree, with a transform, an active flag, children and components. It lives until it is
// destroyed; references only keep its data readable.
class GameObject final : public Object {
 public:
  // Under `parent`, or at the top of the active scene.
  static Ref<GameObject> Create(std::string name, GameObject* parent = nullptr);

  std::string name;
  const std::int32_t id;
  Transform transform{this};
  std::int32_t layer = 0;
  std::shared_ptr<const TemplateNode> templateNode;  // what it was built from, so that it can be copied

  // The tree
  GameObject* Parent() const { return parent; }
  const std::vector<Ref<GameObject>>& Children() const { return children; }
  void AddChild(const Ref<GameObject>& child);         // keeps the child's local transform
  enum class Placing { KeepLocal, KeepWorld, Reset };  // Reset: position and scale, but not the rotation
  void SetParent(GameObject* parent, Placing placing = Placing::KeepLocal);
  int SiblingIndex() const;
  void SetSiblingIndex(int index);
  GameObject* Root();  // the topmost one above

  bool IsActive() const { return active; }              // its own flag
  bool IsActiveInTree() const { return activeInTree; }  // and that of everything above it
  void SetActive(bool on);

  // Destroys the object and its subtree at the end of the frame. Until then they keep running, and references test
  // true.
  void Destroy();
  void DestroyNow();      // destroys it inside the call
  bool IsMarked() const;  // whether the object or an ancestor is to be destroyed

  // Components
  template <class T, class... Args>
  Ref<T> Add(Args&&... args) {
    return AddPrepared<T>([](T&) {}, std::forward<Args>(args)...);
  }
  // `prepare` fills fields before the `Created` hook.
  template <class T, class Prepare, class... Args>
  Ref<T> AddPrepared(const Prepare& prepare, Args&&... args) {
    Ref<T> component = New<T>(std::forward<Args>(args)...);
    Attach(component, HooksOf<T>());
    prepare(*component);
    Begin(*component);
    return component;
  }
  const std::vector<Ref<Component>>& Components() const { return components; }

  // Returns the first matching component or null. Several objects are searched depth first.
  template <class T>
  T* Find() const {
    for (const auto& component : components) {
      if (auto* found = dynamic_cast<T*>(static_cast<Component*>(component))) return found;
    }
    return nullptr;
  }
  template <class T>
  T* FindInParents() const {
    for (const GameObject* object = this; object; object = object->parent) {
      if (T* found = object->Find<T>()) return found;
    }
    return nullptr;
  }
  enum class Search { Active, All };  // whether objects that are switched off are searched too
  template <class T>
  T* FindInChildren(Search search = Search::Active) const {
    T* found = nullptr;
    Visit(search, [&](const GameObject& object) { return (found = object.Find<T>()) != nullptr; });
    return found;
  }
  template <class T>
  std::vector<T*> FindAllInChildren(Search search = Search::Active) const {
    std::vector<T*> found;
    Visit(search, [&](const GameObject& object) {
      for (const auto& component : object.components) {
        if (auto* one = dynamic_cast<T*>(static_cast<Component*>(component))) found.push_back(one);
      }
      return false;
    });
    return found;
  }
  GameObject* FindChild(std::string_view path) const;   // "a/b" from here; marked objects are skipped
  GameObject* FindByName(std::string_view name) const;  // depth first, this one included

  // Calls `OnMessage` of every component.
  void SendMessage(std::string_view message, const std::any& argument = {});
  void BroadcastMessage(std::string_view message, const std::any& argument = {});  // in the whole active subtree

 private:
  friend class Component;
  friend class World;
  explicit GameObject(std::string name);
  void Attach(const Ref<Component>& component, unsigned hooks);
  void Begin(Component& component);
  void UpdateActive();
  void NotifyChildrenChanged() const;
  bool Visit(Search search, const std::function<bool(const GameObject&)>& visit) const;  // until `visit` returns true

  GameObject* parent = nullptr;
  std::vector<Ref<GameObject>> children;
  std::vector<Ref<Component>> components;
  bool active = true, activeInTree = false, marked = false;
};
