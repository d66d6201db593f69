#pragma once
#include <vector>

#include "engine/object/GameObject.h"

// The entry gives up its place at once, so that the one that follows it is laid out right in the same frame.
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
