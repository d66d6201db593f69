#pragma once
#include <memory>
#include <string>

#include "engine/ui/templates/TemplateParts.h"

// Objects of the world made from packaged files. How they are written: `resources/RenderObjects/README.md`.
namespace WorldTemplate {
// By its path under `resources/`, "RenderObjects/Pin". Absent when there is no such file.
Ref<GameObject> Open(const std::string& path, GameObject* parent);

// The same with its class, whose parts are bound.
template <class T>
Ref<T> Open(const std::string& path, GameObject* parent) {
  const Ref<GameObject> object = Open(path, parent);
  return object ? Ref<T>(PartOf<T>(object)) : nullptr;
}

bool Describes(const TemplateNode& node);  // an object of the world, and no widget
Ref<GameObject> Build(const std::shared_ptr<const TemplateNode>& tree, GameObject* parent);
}  // namespace WorldTemplate
