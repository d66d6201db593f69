#include "clubs/lists/OrderedSearchPanel.h"

#include "engine/ui/controls/Button.h"

void OrderedSearchPanel::Column::ShowSelected(bool isSelected) const {
  if (tint) tint->SetActive(isSelected);
  indicatorArrowRotation->gameObject->SetActive(isSelected);
  indicatorArrowRotation->Play(sortDirection == SortDirection::Descending);
}

void OrderedSearchPanel::Created() {
  for (const auto& column : columns) {
    column->gameObject->Find<Button>()->onClick.Add(this, [this, column = &*column](GameObject*) { Toggle(*column); });
  }
}

void OrderedSearchPanel::SelectColumn(std::size_t index) {
  for (const auto& column : columns) {
    column->sortDirection = SortDirection::Descending;
    column->ShowSelected(false);
  }
  selectedColumn = columns[index];
  selectedColumn->sortDirection = SortDirection::Ascending;
  selectedColumn->ShowSelected(true);
  SortColumn();
}

void OrderedSearchPanel::Toggle(Column& column) {
  const bool wasDescending = column.sortDirection == SortDirection::Descending;
  if (selectedColumn == &column) {
    column.sortDirection = wasDescending ? SortDirection::Ascending : SortDirection::Descending;
  } else {
    selectedColumn->ShowSelected(false);
    selectedColumn->sortDirection = SortDirection::Descending;
    selectedColumn = &column;
  }
  column.ShowSelected(true);
  SortColumn();
}
