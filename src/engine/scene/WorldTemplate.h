#pragma once
#include <memory>
#include <string>

#include "engine/ui/templates/TemplateParts.h"

// Creates objects of the world from packaged files. `resources/RenderObjects/README.md` describes the format.
namespace WorldTemplate {
// By its path under `resources/`, such as "RenderObjects/Pin"; null if the file is missing.
Ref<GameObject> Open(const std::string& path, GameObject* parent);

// The same, but returns the component of class `T` with its parts bound.
template <class T>
Ref<T> Open(const std::string& path, GameObject* parent) {
  const Ref<GameObject> object = Open(path, parent);
  return object ? Ref<T>(PartOf<T>(object)) : nullptr;
}

bool Describes(const TemplateNode& node);  // whether it is an object of the world and not a widget
Ref<GameObject> Build(const std::shared_ptr<const TemplateNode>& tree, GameObject* parent);
}  // namespace WorldTemplate
