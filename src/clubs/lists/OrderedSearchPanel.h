#pragma once
#include "clubs/lists/CC_InfoBasePanel.h"
#include "engine/ui/motion/Tweens.h"

// A list that is sorted by clicking a column header. The id in `<sortColumn id="3">` is the list's sort type. Call
// `SelectColumn(0)` for the initial order.
class OrderedSearchPanel : public CC_InfoBasePanel {
 public:
  enum class SortDirection { Ascending, Descending };

  class Column final : public TemplateParts {
   public:
    Value<int> sortId{this, "sortId", 0};
    SortDirection sortDirection = SortDirection::Descending;  // applied when the column is selected

    void ShowSelected(bool isSelected) const;

   private:
    Part<GameObject> tint{this, "tint", Optional};
    Part<TweenRotation> indicatorArrowRotation{this, "indicatorArrowRotation"};  // forward for descending
  };

  void Toggle(Column& column);  // like a click on its header: reverses the order, or switches to this column

 protected:
  void Created() override;
  void SelectColumn(std::size_t index);  // ascending; resets the other columns to descending
  void SortColumn() { SortBy(selectedColumn->sortId, selectedColumn->sortDirection == SortDirection::Ascending); }
  virtual void SortBy(int sortId, bool ascending) = 0;

  PartList<Column> columns{this, "columns"};
  Weak<Column> selectedColumn;
};
