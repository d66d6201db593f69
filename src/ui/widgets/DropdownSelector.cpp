#include "ui/widgets/DropdownSelector.h"

void DropdownSelector::Created() {
  if (!List()) return;
  List()->onChange.Add(this, [this](PopupList* list) { onSelection.Raise(list->Value()); });
}
void DropdownSelector::Init(const std::vector<std::string>& texts) {
  List()->SetItems(texts);
  if (texts.empty()) return;
  if (Selection() == texts.front()) return onSelection.Raise(texts.front());  // chosen anew
  SetSelection(texts.front());
}
