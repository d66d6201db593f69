/*
 * Keeps the object tree consistent while hooks may change it in the middle of an operation.
 * Parents own their children through references, and SetParent is the way into a parent's list; it
 * then brings activeInTree up to date and notifies both parents. UpdateActive passes an active
 * change down the tree and to the components. Destruction is either marked for the world to carry
 * out later or handed to World::End at once. Searches go through the children depth first and skip
 * marked ones.
 */
#include "engine/object/GameObject.h"

#include "engine/object/World.h"

static std::int32_t nextId = 1;

GameObject::GameObject(std::string name) : name(std::move(name)), id(nextId++) {}

Ref<GameObject> GameObject::Create(std::string name, GameObject* parent) {
  Ref<GameObject> object(new GameObject(std::move(name)));
  if (!parent) parent = World::Now().Top();
  // Set before AddChild, which can already call the parent's hooks.
  object->layer = parent->layer;
  parent->AddChild(object);
  return object;
}

void GameObject::AddChild(const Ref<GameObject>& child) { child->SetParent(this); }

void GameObject::SetParent(GameObject* next, Placing placing) {
  if (!next) next = World::Now().Top();
  // Starts at the new parent itself, so an object can't become its own parent either. This comes
  // before any change, so a throw leaves the tree as it was.
  for (const GameObject* above = next; above; above = above->parent) {
    if (above == this) throw std::logic_error("an object can't be moved below itself: " + name);
  }
  // The old parent's list may hold the last reference, which the erase below drops.
  const Ref<GameObject> kept(this);
  // World values must be read while the old parent still applies.
  const Vector3 position = placing == Placing::KeepWorld ? transform.Position() : Vector3(0);
  const Quaternion rotation = placing == Placing::KeepWorld ? transform.Rotation() : Quaternion(1, 0, 0, 0);
  const Vector3 scale = placing == Placing::KeepWorld ? transform.LossyScale() : Vector3(1);
  const Ref<GameObject> before(parent);
  if (parent) std::erase_if(parent->children, [this](const auto& child) { return &*child == this; });
  parent = next;
  // The object becomes the last child, even if the parent stays the same.
  next->children.push_back(kept);
  transform.Changed();
  if (placing == Placing::KeepWorld) {
    transform.SetPosition(position);
    transform.SetRotation(rotation);
    // Divides out the new parent's scale: a world scale of 6 below a parent of 2 becomes a local
    // 3. On an axis where the parent has 0, the world scale is taken as it is, to avoid a division
    // by zero.
    const Vector3 above = next->transform.LossyScale();
    transform.SetLocalScale({above.x ? scale.x / above.x : scale.x, above.y ? scale.y / above.y : scale.y,
                             above.z ? scale.z / above.z : scale.z});
  } else if (placing == Placing::Reset) {
    transform.SetLocalPosition(Vector3(0));
    transform.SetLocalScale(Vector3(1));
  }
  UpdateActive();
  if (before && before != next) before->NotifyChildrenChanged();
  next->NotifyChildrenChanged();
}
void GameObject::NotifyChildrenChanged() const {
  // Goes by index, because a hook may add components and so invalidate iterators. Components that
  // haven't begun, or are past their last hooks, are left out.
  for (std::size_t i = 0; i < components.size(); ++i) {
    if (components[i]->begun) components[i]->ChildrenChanged();
  }
}

int GameObject::SiblingIndex() const {
  for (std::size_t i = 0; parent && i < parent->children.size(); ++i) {
    if (&*parent->children[i] == this) return int(i);
  }
  return 0;
}
void GameObject::SetSiblingIndex(int index) {
  if (!parent) return;
  const Ref<GameObject> kept(this);
  auto& siblings = parent->children;
  std::erase_if(siblings, [this](const auto& child) { return &*child == this; });
  // The index counts among the other siblings, as the object is already taken out: in a, b, c, d,
  // moving a to 2 gives b, c, a, d. Too large an index puts it last, a negative one first.
  siblings.insert(siblings.begin() + std::clamp(index, 0, int(siblings.size())), kept);
  parent->NotifyChildrenChanged();
}
GameObject* GameObject::Root() {
  GameObject* top = this;
  while (top->parent) top = top->parent;
  return top;
}

void GameObject::SetActive(bool on) {
  active = on;
  UpdateActive();
}
void GameObject::UpdateActive() {
  // Without a parent, an object is active only if it is the world's root, or while the world has
  // no root yet.
  const bool now = active && (parent ? parent->activeInTree : World::Now().root == this || !World::Now().root);
  // The subtree depends on this object only through activeInTree, so nothing below can change
  // either.
  if (now == activeInTree) return;
  activeInTree = now;
  const auto before = components;  // hooks may add and remove
  for (const auto& component : before) {
    if (component->begun) component->UpdateRunning();
    // Routines end here even for disabled components; disabling a component alone leaves its
    // routines running.
    if (!activeInTree) component->StopRoutines();
  }
  const auto below = children;
  for (const auto& child : below) {
    // A hook may have moved the child elsewhere, where SetParent has already updated it.
    if (child->parent == this) child->UpdateActive();
  }
}

void GameObject::Destroy() {
  if (marked || !::Exists(this)) return;
  if (!parent) throw std::logic_error("the root ends with its world");
  // Only this object is marked; IsMarked finds the mark for its descendants by walking up. Further
  // calls do nothing.
  marked = true;
  World::Now().marked.emplace_back(this);
}
void GameObject::DestroyNow() {
  if (!::Exists(this)) return;
  if (!parent) throw std::logic_error("the root ends with its world");
  // Keeps the object alive after the erase until End has finished with it. An object already
  // marked by Destroy may come here too.
  const Ref<GameObject> kept(this);
  marked = true;
  std::erase_if(parent->children, [this](const auto& child) { return &*child == this; });
  World::Now().End({kept});
}
bool GameObject::IsMarked() const {
  for (const GameObject* object = this; object; object = object->parent) {
    if (object->marked) return true;
  }
  return !::Exists(this);
}

// First of three steps in AddPrepared: attach, prepare, Begin. In between, begun is false, so
// changes to the tree or to the enabled flag don't call this component's hooks yet.
void GameObject::Attach(const Ref<Component>& component, unsigned hooks) {
  components.push_back(component);
  component->gameObject = this;
  component->hooks = hooks;
}
void GameObject::Begin(Component& component) {
  component.begun = true;
  RunGuarded(&component, [&] { component.Created(); });
  // Calls Enabled after Created. If Created has removed the component, gameObject is null and
  // nothing happens.
  component.UpdateRunning();
}

// Visits an object before its children and returns true as soon as one visit does, which ends the
// whole search. With Search::Active, an inactive object hides its entire subtree. The starting
// object is visited even if it is marked.
bool GameObject::Visit(Search search, const std::function<bool(const GameObject&)>& visit) const {
  if (search == Search::Active && !activeInTree) return false;
  if (visit(*this)) return true;
  for (const auto& child : children) {
    if (!child->marked && child->Visit(search, visit)) return true;
  }
  return false;
}
GameObject* GameObject::FindChild(std::string_view path) const {
  const auto slash = path.find('/');
  const std::string_view first = path.substr(0, slash);
  for (const auto& child : children) {
    if (child->marked || child->name != first) continue;
    if (slash == path.npos) return child;
    // If the rest of the path isn't found here, the search goes on with later siblings of the same
    // name.
    if (GameObject* found = child->FindChild(path.substr(slash + 1))) return found;
  }
  return nullptr;
}
GameObject* GameObject::FindByName(std::string_view wanted) const {
  const GameObject* found = nullptr;
  Visit(Search::All, [&](const GameObject& object) {
    if (object.name == wanted) found = &object;
    return found != nullptr;
  });
  return const_cast<GameObject*>(found);
}

void GameObject::SendMessage(std::string_view message, const std::any& argument) {
  // OnMessage may add or remove components; those added during the loop don't get this message.
  // Disabled components and inactive objects do.
  const auto before = components;
  for (const auto& component : before) component->OnMessage(message, argument);
}
void GameObject::BroadcastMessage(std::string_view message, const std::any& argument) {
  if (!activeInTree) return;
  SendMessage(message, argument);
  // Copied after this object's own components have answered, so children they have just added are
  // included.
  const auto below = children;
  for (const auto& child : below) child->BroadcastMessage(message, argument);
}
