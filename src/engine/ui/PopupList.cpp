/*
 * Keeps the list's texts and its chosen value, and raises onChange only when a different value is
 * set.
 */
#include "engine/ui/PopupList.h"

void PopupList::SetItems(std::vector<std::string> to) { items = std::move(to); }
void PopupList::SetValue(std::string to) {
  if (to == value) return;
  value = std::move(to);
  onChange.Raise(this);
}
void PopupList::Open() {}
void PopupList::Close() {
  if (list) list->Destroy();
}
bool PopupList::IsOpen() const { return bool(list); }
