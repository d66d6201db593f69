/*
 * Finds the shared object by name under the world's root, or creates it there.
 */
#include "core/app/Globals.h"

#include "engine/object/World.h"

GameObject* Globals() {
  static constexpr const char* name = "_Globals";
  GameObject* const root = World::Now().Root();
  if (GameObject* found = root->FindChild(name)) return found;
  return GameObject::Create(name, root);
}
