/*
 * Keeps the original texts beside the rows of the popup list, which may be translated, and
 * converts between the two by their common index. Listeners and callers therefore deal only with
 * the original texts, whatever the player reads.
 */
#include "ui/widgets/DropdownSelector.h"

#include "core/strings/StringTable.h"
#include "ui/BackKey.h"

void DropdownSelector::Created() {
  if (!List()) return;
  List()->onChange.Add(this, [this](PopupList*) { onSelection.Raise(Selection()); });
  if (GameObject* rows = gameObject->FindChild("List")) CloseOnBackKey(rows, this, [this] { List()->Close(); });
}
void DropdownSelector::Init(const std::vector<std::string>& to, Rows kind) {
  texts = to;
  std::vector<std::string> rows = texts;
  if (kind == Rows::Translated) {
    for (std::string& row : rows) row = StringTable::GetString(row);
  }
  List()->SetItems(rows);
  if (texts.empty()) return;
  if (Selection() == texts.front()) return onSelection.Raise(texts.front());  // SetSelection() would raise no event
  SetSelection(texts.front());
}

void DropdownSelector::SetSelection(const std::string& text) {
  const auto found = std::ranges::find(texts, text);
  if (found != texts.end()) List()->SetValue(List()->Items()[std::size_t(found - texts.begin())]);
}
// Empty if the list's value is none of its rows. If two rows read the same, the text of the first
// is returned.
std::string DropdownSelector::Selection() const {
  if (!List()) return {};
  const auto& rows = List()->Items();
  const auto chosen = std::ranges::find(rows, List()->Value());
  return chosen == rows.end() ? std::string() : texts[std::size_t(chosen - rows.begin())];
}
