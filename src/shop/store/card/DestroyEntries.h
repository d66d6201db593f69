#pragma once
#include <vector>

#include "engine/object/GameObject.h"

// Hides the entry at once, so that its replacement is laid out correctly in the same frame.
template <class T>
void DestroyEntry(Ref<T>& entry) {
  if (entry) {
    entry->gameObject->SetActive(false);
    entry->gameObject->Destroy();
  }
  entry = nullptr;
}

template <class T>
void DestroyEntries(std::vector<Ref<T>>& entries) {
  for (Ref<T>& entry : entries) DestroyEntry(entry);
  entries.clear();
}
