/*
 * Shows a long list while creating only the blocks of rows around the visible part. `Show`
 * measures the view, gives an empty widget the size of the whole list so that the scroll view can
 * scroll that far, and then scrolls, which creates the first blocks. From then on `LateUpdate`
 * compares the block in view with the current one and replaces blocks as the list moves. `Init`
 * belongs before `Show`, because rows are reported to the callbacks at the moment they are
 * created.
 */
#include "ui/widgets/ScrollGridView.h"

#include "engine/ui/UiPanel.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/Template.h"

ScrollGridView::ScrollGridView() = default;

void ScrollGridView::Created() {
  scrollView = gameObject->Find<ScrollView>();
  horizontal = scrollView && scrollView->movement == ScrollView::Movement::Horizontal;
  boundsWidget = GameObject::Create("bounds extent widget", gameObject)->Add<Widget>();
  boundsWidget->gameObject->layer = gameObject->layer;
  boundsWidget->SetPivot(Pivot::TopLeft);
  boundsWidget->SetSize(0, 0);
}
void ScrollGridView::Init(RowCallback onCreate, RowCallback onDestroy) {
  onCreateObject = std::move(onCreate);
  onDestroyObject = std::move(onDestroy);
}

// A cell without a size across the scroll direction gets an equal share of the view.
Vector2 ScrollGridView::CellSize() const {
  Vector2 size(gridPrefab->cellWidth, gridPrefab->cellHeight);
  float& across = horizontal ? size.y : size.x;
  const Vector2 view = scrollView->Panel()->ViewSize();
  // Rounded down so that the cells of a line don't add up to more than the view: 3 cells in a view
  // of 800 get 266 each.
  if (across <= 0) across = std::floor((horizontal ? view.y : view.x) / float(std::max(gridPrefab->cellsPerLine, 1)));
  return size;
}
int ScrollGridView::LinesOf(int count) const {
  const int perLine = std::max(gridPrefab->cellsPerLine, 1);
  // Rounds up, so that a partly filled line counts: 7 items with 3 per line take (7 + 2) / 3 = 3
  // lines.
  return (count + perLine - 1) / perLine;
}

static Vector2 CornerOfView(const UiPanel& panel) {
  // The region holds a centre and a size, and y grows upwards, so the top left corner lies half a
  // width to the left and half a height up.
  const Vector4 region = panel.ClipRegion();
  return {region.x - region.z / 2, region.y + region.w / 2};
}

void ScrollGridView::Show(int count, int indexToFocusOn) {
  scrollView->Panel()->Refresh();  // the panel may be new, and not laid out yet
  // `LateUpdate` compares these two sizes with fresh ones to notice a changed layout.
  cell = CellSize();
  view = scrollView->Panel()->ViewSize();
  itemsCount = count;
  const int perLine = std::max(gridPrefab->cellsPerLine, 1);
  const Vector2 cells = horizontal ? Vector2(LinesOf(count), perLine) : Vector2(perLine, LinesOf(count));
  const Vector2 size = cells * cell;
  boundsWidget->gameObject->transform.SetLocalPosition(Vector3(CornerOfView(*scrollView->Panel()), 0));
  boundsWidget->SetSize(int(size.x), int(size.y));
  scrollView->InvalidateBounds();
  ScrollTo(indexToFocusOn);
}
void ScrollGridView::ScrollTo(int index) {
  SetScrolled(float(LinesOf(index + 1) - 1) * LineLength() - (ViewLength() - LineLength()) / 2);
}
void ScrollGridView::ScrollTo(const Place& top) {
  SetScrolled(float(LinesOf(top.index + 1) - 1) * LineLength() + top.hidden);
}
ScrollGridView::Place ScrollGridView::TopOfView() const {
  if (itemsCount == 0) return {};
  // The list can be pulled beyond its start, which would give a negative line.
  const float scrolled = std::max(Scrolled(), 0.0f);
  const int line = int(scrolled / LineLength());
  return {line * std::max(gridPrefab->cellsPerLine, 1), scrolled - float(line) * LineLength()};
}

float ScrollGridView::ViewLength() const {
  const Vector2 view = scrollView->Panel()->ViewSize();
  return horizontal ? view.x : view.y;
}
float ScrollGridView::Scrolled() const {
  const Vector2 scrolled = scrollView->Panel()->ClipOffset();
  // Scrolling down makes the offset's y negative, so it is turned round to grow with the index.
  return horizontal ? scrolled.x : -scrolled.y;
}
void ScrollGridView::SetScrolled(float to) {
  // Moves are relative, so the view returns to the start first. A target too near the end is
  // corrected by the bounds, and only then are the blocks chosen, for the final position.
  scrollView->ResetPosition();
  if (to > 0) scrollView->MoveRelative(horizontal ? Vector3(-to, 0, 0) : Vector3(0, to, 0));
  scrollView->RestrictWithinBounds(true);
  ConstructGrids(BlockInView());
}
int ScrollGridView::BlockInView() const {
  // With 12 items per block, 3 per line and lines of 100, a block is 400 long, so 950 lies in
  // block 2.
  return int(std::abs(Scrolled()) / (float(LinesOf(gridItemsCount)) * LineLength()));
}
ScrollGridView::Range ScrollGridView::InView() const {
  if (itemsCount == 0) return {};
  const int perLine = std::max(gridPrefab->cellsPerLine, 1);
  // The tolerance of 1 keeps rounding from excluding a row that fits exactly. Scrolled by 250 in a
  // view of 500, with single rows of 100, the result is 3 to 6.
  const float begin = (Scrolled() - 1) / LineLength(), end = (Scrolled() + ViewLength() + 1) / LineLength();
  return {int(std::ceil(begin)) * perLine, int(std::floor(end)) * perLine - 1};
}
void ScrollGridView::LateUpdate() {
  if (itemsCount == 0) return;
  if (CellSize() != cell || scrollView->Panel()->ViewSize() != view) {  // the screen, or the room on it, has changed
    // Both are read first, because destroying the grids sets the count to 0 and `Show` replaces
    // the cell size.
    const int count = itemsCount;
    const Place top = TopOfView();
    DestroyAllGrids();
    Show(count, top.index);
    // `Show` has put the row in the middle, so the former top is restored afterwards.
    ScrollTo(top);
  } else if (BlockInView() != currentGrid) {
    ConstructGrids(BlockInView());
  }
}

void ScrollGridView::ConstructGrids(int block) {
  currentGrid = block;
  for (int near = block - gridBuffer; near <= block + gridBuffer; ++near) CreateGrid(near);
  // Collected first, because `DestroyGrid` erases from the map that this loop walks through.
  std::vector<int> far;
  for (const auto& [live, grid] : grids) {
    if (std::abs(live - block) > gridBuffer) far.push_back(live);
  }
  for (int live : far) DestroyGrid(live);
}

void ScrollGridView::CreateGrid(int block) {
  const int first = block * gridItemsCount, end = std::min(first + gridItemsCount, itemsCount);
  // A block that exists is kept with its old rows, so new data only appears after the old blocks
  // are destroyed.
  if (block < 0 || first >= end || grids.contains(block)) return;
  const Ref<GameObject> grid = Template::Copy(gridPrefab->gameObject, gameObject);
  grid->name = "Grid " + std::to_string(block);
  auto* cells = grid->Find<Grid>();
  cells->cellsPerLine = std::max(cells->cellsPerLine, 1);
  cells->cellWidth = cell.x;
  cells->cellHeight = cell.y;
  cells->direction = horizontal ? Grid::Direction::Down : Grid::Direction::Across;
  grids[block] = grid;
  for (int index = first; index < end; ++index) {
    const auto row = Instantiate(itemPrefab, grid);
    // Stored before the callback, which can therefore already find the row by its index.
    items[index] = row;
    if (onCreateObject) onCreateObject(row, index);
  }
  // Block 2 with 4 lines of 100 starts at 800, to the right or, as a negative y, downwards.
  const float along = float(block * LinesOf(gridItemsCount)) * LineLength();
  const Vector2 corner = CornerOfView(*scrollView->Panel()) + (horizontal ? Vector2(along, 0) : Vector2(0, -along));
  if (auto* widget = grid->Find<Widget>()) {
    widget->SetPivot(Pivot::TopLeft);
    widget->MakePlacing().byCode = true;
  }
  grid->transform.SetLocalPosition(Vector3(corner, 0));
}

void ScrollGridView::DestroyGrid(int block) {
  const auto found = grids.find(block);
  if (found == grids.end()) return;
  found->second->SetActive(false);
  for (int index = block * gridItemsCount; index < (block + 1) * gridItemsCount; ++index) {
    // The last block may have fewer rows than the others, so missing indices are skipped.
    const auto item = items.find(index);
    if (item == items.end()) continue;
    if (onDestroyObject) onDestroyObject(item->second, index);
    items.erase(item);
  }
  found->second->Destroy();
  grids.erase(found);
}
void ScrollGridView::DestroyAllGrids() {
  while (!grids.empty()) DestroyGrid(grids.begin()->first);
  // A count of 0 also keeps `LateUpdate` idle until the next `Show`.
  itemsCount = 0;
}
GameObject* ScrollGridView::GetGridGameObject(int index) const {
  const auto found = items.find(index);
  return found == items.end() ? nullptr : static_cast<GameObject*>(found->second);
}
