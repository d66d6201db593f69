#pragma once
#include <functional>
#include <map>

#include "engine/ui/templates/TemplateParts.h"

class Grid;
class ScrollView;
class Widget;

// A list of any length in a scroll view. Rows only exist near the visible part, in blocks that are grids. A cell
// without a width is as wide as the list. In templates: `<longList>`.
//   rows->Init([this](GameObject* row, int index) { … }, nullptr);
//   rows->Show(int(members.size()));
class ScrollGridView final : public TemplateParts {
 public:
  ScrollGridView();

  Part<GameObject> itemPrefab{this, "itemPrefab"};
  Part<Grid> gridPrefab{this, "gridPrefab"};  // of one block

  using RowCallback = std::function<void(GameObject* row, int index)>;

  void Init(RowCallback onCreateObject, RowCallback onDestroyObject);
  void Show(int itemsCount, int indexToFocusOn = 0);
  void ScrollTo(int index);  // to the middle of the view
  struct Place {
    int index = 0;
    float hidden = 0;  // length of the row's hidden part
  };
  Place TopOfView() const;  // the first row that is at least partly visible
  void ScrollTo(const Place& top);
  void DestroyAllGrids();                          // call before the list is filled again
  GameObject* GetGridGameObject(int index) const;  // null while the row doesn't exist

  struct Range {
    int first = 0, last = -1;
  };
  Range InView() const;  // the rows that are fully visible

 private:
  void Created() override;
  void LateUpdate() override;
  Vector2 CellSize() const;
  int LinesOf(int items) const;
  float ViewLength() const;
  float Scrolled() const;
  void SetScrolled(float to);
  int BlockInView() const;
  void ConstructGrids(int block);
  void CreateGrid(int block);
  void DestroyGrid(int block);

  Value<int> gridItemsCount{this, "gridItemsCount", 12};
  Value<int> gridBuffer{this, "gridBuffer", 1};  // blocks kept on each side of the one in view

  RowCallback onCreateObject, onDestroyObject;
  Weak<ScrollView> scrollView;
  Ref<Widget> boundsWidget;  // has the size of all rows together
  bool horizontal = false;
  Vector2 cell{0, 0}, view{0, 0};
  float LineLength() const { return horizontal ? cell.x : cell.y; }
  int itemsCount = 0, currentGrid = -1;
  std::map<int, Ref<GameObject>> grids, items;
};
