#pragma once
#include "clubs/lists/CC_InfoBasePanel.h"
#include "engine/ui/motion/Tweens.h"

// A list that is sorted by a click on the header of a column. In templates: `<sortColumn id="3">`, whose number is the
// list's sort type. The list begins with `SelectColumn(0)`.
class OrderedSearchPanel : public CC_InfoBasePanel {
 public:
  enum class SortDirection { Ascending, Descending };

  class Column final : public TemplateParts {
   public:
    Value<int> sortId{this, "sortId", 0};
    SortDirection sortDirection = SortDirection::Descending;  // for when it is chosen

    void ShowSelected(bool isSelected) const;

   private:
    Part<GameObject> tint{this, "tint", Optional};
    Part<TweenRotation> indicatorArrowRotation{this, "indicatorArrowRotation"};  // forward for descending
  };

  void Toggle(Column& column);  // as a click on its header: the other way round, or by this column

 protected:
  void Created() override;
  void SelectColumn(std::size_t index);  // ascending, with all others waiting to descend
  void SortColumn() { SortBy(selectedColumn->sortId, selectedColumn->sortDirection == SortDirection::Ascending); }
  virtual void SortBy(int sortId, bool ascending) = 0;

  PartList<Column> columns{this, "columns"};
  Weak<Column> selectedColumn;
};
