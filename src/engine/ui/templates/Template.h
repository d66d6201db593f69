#pragma once
#include "engine/ui/templates/TemplateParts.h"

// Objects made from the files under `resources/Panels/`. How they are written: `resources/Panels/README.md`.
namespace Template {
// What the numbers of a file count in: they are written for a screen 1334 wide, whatever the root.
inline constexpr float designWidth = 1334;

// By name, without "Panels/" and extension; folders allowed, letter case counts. Throws when there is none.
Ref<GameObject> Open(const std::string& name, GameObject* parent);
Ref<GameObject> Open(const std::string& name, GameObject* parent, float unit);
// Built anew from what `original` was built from, and active. It takes the room that it would if written in `parent`.
Ref<GameObject> Copy(const GameObject* original, GameObject* parent);

// Previews show lists as code would fill them: each row template stands there a few times.
void ShowSampleRows(bool on);
bool ShowsSampleRows();
}  // namespace Template

// A row of a list: `Instantiate(rowTemplate, grid->gameObject)`, with its parts bound.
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
// The same from a file of its own: `Instantiate<InboxDetailEntry>("Inbox/DetailEntry", parent)`.
template <class T>
Ref<T> Instantiate(const std::string& name, GameObject* parent) {
  return Ref<T>(PartOf<T>(Template::Open(name, parent)));
}
