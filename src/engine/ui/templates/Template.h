#pragma once
#include "engine/ui/templates/TemplateParts.h"

// Creates objects from the files under `resources/Panels/`. Their format is described in `resources/Panels/README.md`.
namespace Template {
// Lengths in template files are written for a root of this width, and scaled for others.
inline constexpr float designWidth = 1334;

// `name` is a path below "Panels/" without extension, and case-sensitive. Throws if there is no such file.
Ref<GameObject> Open(const std::string& name, GameObject* parent);
Ref<GameObject> Open(const std::string& name, GameObject* parent, float unit);
// Creates an active object from the template element that `original` was made from, laid out as a child of `parent`.
Ref<GameObject> Copy(const GameObject* original, GameObject* parent);

// Previews show each row template a few times, as a list filled by code would.
void ShowSampleRows(bool on);
bool ShowsSampleRows();
}  // namespace Template

// Creates a row of a list, with its parts bound: `Instantiate(rowTemplate, grid->gameObject)`.
template <class T>
Ref<T> Instantiate(T* original, GameObject* parent) {
  if constexpr (std::is_same_v<T, GameObject>) {
    return Template::Copy(original, parent);
  } else {
    return Ref<T>(PartOf<T>(Template::Copy(original->gameObject, parent)));
  }
}
template <class T>
Ref<T> Instantiate(const Ref<T>& original, GameObject* parent) {
  return Instantiate(static_cast<T*>(original), parent);
}
// Creates a row from its own file: `Instantiate<InboxDetailEntry>("Inbox/DetailEntry", parent)`.
template <class T>
Ref<T> Instantiate(const std::string& name, GameObject* parent) {
  return Ref<T>(PartOf<T>(Template::Open(name, parent)));
}
