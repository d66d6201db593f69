/*
 * Loads a world object and returns its part of type `T`, treating a missing template as an error.
 */
#pragma once
#include <stdexcept>

#include "engine/ui/templates/TemplateParts.h"

// Creates an object in the world from its template under "RenderObjects/".
Ref<GameObject> LoadResourceRenderObject(const std::string& name, const std::string& path, GameObject* worldRoot);

// `file` is needed only if the template isn't called `name`. Throws instead of returning null when
// there is no template.
template <class T>
Ref<T> LoadWorldObject(GameObject* worldRoot, const std::string& name, const std::string& file = {}) {
  const auto object = LoadResourceRenderObject(name, "RenderObjects/" + (file.empty() ? name : file), worldRoot);
  if (!object) throw std::runtime_error("there is no world template for " + name);
  return Ref<T>(PartOf<T>(object));
}
