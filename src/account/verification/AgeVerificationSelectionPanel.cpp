#include "account/verification/AgeVerificationSelectionPanel.h"

#include "core/strings/StringTable.h"
#include "engine/ui/templates/Template.h"
#include "ui/PanelLogic.h"

static const std::string& TextOf(const GameObject* row) { return row->name; }

void AgeVerificationSelectionPanel::Created() {
  centerOnChild->onCenter.Add(this, &AgeVerificationSelectionPanel::OnCenter);
}
void AgeVerificationSelectionPanel::Enabled() { StartRoutine(CenterSelected()); }

void AgeVerificationSelectionPanel::Init(const std::vector<std::string>& texts, Rows kind) {
  if (!rows.empty() || texts.empty()) return;
  for (const std::string& text : texts) {
    const auto row = Instantiate(entry, scrollGridView->gameObject);
    row->name = text;
    row->FindInChildren<Label>(GameObject::Search::All)
        ->SetText(kind == Rows::Translated ? StringTable::GetString(text) : text);
    row->Find<Button>()->onClick.Add(this, [this](GameObject* clicked) { centerOnChild->CenterOn(clicked); });
    rows.push_back(row);
  }
  Select(texts.front());
}

void AgeVerificationSelectionPanel::ClearList() {
  for (const auto& row : rows) row->Destroy();
  rows.clear();
  selected.clear();
}

GameObject* AgeVerificationSelectionPanel::RowOf(const std::string& text) const {
  const auto found = std::ranges::find_if(rows, [&](const auto& row) { return TextOf(row) == text; });
  return found != rows.end() ? static_cast<GameObject*>(*found) : nullptr;
}

void AgeVerificationSelectionPanel::Select(const std::string& text) {
  if (rows.empty()) return;
  selected = RowOf(text) ? text : TextOf(rows.back());
  if (gameObject->IsActiveInTree()) StartRoutine(CenterSelected());
}

// The rows have no positions before the layout. Until then, `OnCenter` may be called for another row.
Routine AgeVerificationSelectionPanel::CenterSelected() {
  isSettled = false;
  co_await PanelLogic::RepositionGrid(Ref<Grid>(scrollGridView));
  if (GameObject* row = RowOf(selected)) centerOnChild->CenterOn(row);
  isSettled = true;
}

void AgeVerificationSelectionPanel::OnCenter(GameObject* row) {
  if (!isSettled || TextOf(row) == selected) return;
  selected = TextOf(row);
  onSelection.Raise(selected);
}
