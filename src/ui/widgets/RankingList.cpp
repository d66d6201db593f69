/*
 * Maps the places of a ranking to the items of a scrolling grid and keeps the loaded standings by
 * page. Show() stores everything as one page. ShowPages() starts without any, and late updates
 * then request missing pages near the view, one at a time, until SetPage() or GiveUpPage()
 * answers. Both forget the earlier content, including the player's own row, so SetOwn() has to
 * come after them.
 */
#include "ui/widgets/RankingList.h"

#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"
#include "ui/widgets/ScrollGridView.h"

RankingList::RankingList() = default;

void RankingList::Created() {
  rows->Init([this](GameObject* row, int item) { FillRow(*PartOf<RankingRow>(row), item); }, nullptr);
}

// ---- Content
void RankingList::Show(std::vector<Standing> all, std::vector<RankingLine> between) {
  const int size = int(all.size());
  Begin(size, std::max(size, 1), std::move(between));
  AddPage(0, std::move(all));
  ShowRows();
}
void RankingList::ShowPages(int newCount, int newPageSize, std::vector<RankingLine> between) {
  Begin(newCount, newPageSize, std::move(between));
  ShowRows();
}
void RankingList::Begin(int newCount, int newPageSize, std::vector<RankingLine> between) {
  count = newCount;
  pageSize = std::max(newPageSize, 1);
  lines = std::move(between);
  // A line beyond the end moves to the end, so that it still counts in ItemOf() and IndexOf().
  for (RankingLine& line : lines) line.after = std::min(line.after, count);
  pages.clear();
  loadingPage.reset();
  failedPages.clear();
  own.reset();
}

void RankingList::SetPage(int page, std::vector<Standing> standings) {
  if (loadingPage == page) loadingPage.reset();
  const int first = page * pageSize, end = first + int(standings.size());
  const bool isLast = first + pageSize >= count;
  AddPage(page, std::move(standings));
  // With 95 expected and pages of 20, page 4 begins at 80. If it brings only 12 standings, the
  // count becomes 92.
  if (isLast && end != count) {  // Players have joined or left since the count was reported.
    const ScrollGridView::Place top = rows->TopOfView();
    count = end;
    ShowRows();
    rows->ScrollTo(top);
    return;
  }
  for (int index = first; index < end; ++index) {
    if (auto* row = rows->GetGridGameObject(ItemOf(index))) Fill(*PartOf<RankingRow>(row), StandingOf(index));
  }
}
void RankingList::AddPage(int page, std::vector<Standing> standings) {
  const auto mine = std::ranges::find(standings, true, &Standing::isOwn);
  // A page with the player's own standing replaces what SetOwn() was given before.
  if (mine != standings.end()) SetOwn(*mine, page * pageSize + int(mine - standings.begin()));
  pages[page] = std::move(standings);
}
void RankingList::GiveUpPage() {
  if (loadingPage) failedPages.insert(*std::exchange(loadingPage, std::nullopt));
}

// Requests the visible pages first, then those a screen further down and up.
void RankingList::AskForPages() {
  const ScrollGridView::Range seen = rows->InView();
  const int length = seen.last - seen.first + 1;
  std::vector<int> wanted;
  for (int item : {seen.first, seen.last, seen.last + length, seen.first - length}) {
    // Clamped because an item can be a dividing line or lie outside the list. With pages of 20, no
    // lines and items 18 to 24 in view, the indexes 18, 24, 31 and 11 give pages 0, 1, 1 and 0.
    wanted.push_back(std::clamp(IndexOf(item), 0, count - 1) / pageSize);
  }
  // A failed page is forgotten once it is no longer near the view, which allows another attempt
  // later.
  std::erase_if(failedPages, [&](int page) { return std::ranges::find(wanted, page) == wanted.end(); });
  const auto missing =
      std::ranges::find_if(wanted, [&](int page) { return !pages.contains(page) && !failedPages.contains(page); });
  if (loadingPage || missing == wanted.end()) return;
  // Set before the event, so that a listener can answer at once with SetPage() or GiveUpPage().
  loadingPage = *missing;
  onPageNeeded.Raise(*missing);
}

// ---- The rows
void RankingList::ShowRows() {
  rows->DestroyAllGrids();
  rows->Show(count + int(lines.size()) + (BeginsWithOwn() || EndsWithOwn()));
}

// Dividing lines are also items of the list, and so is the player's own row if it isn't among the others.
int RankingList::ItemOf(int index) const {
  // With lines after 0 and 3, index 3 becomes item 5: the lines themselves are items 0 and 4.
  const auto linesBefore = std::ranges::count_if(lines, [&](const RankingLine& line) { return line.after <= index; });
  return index + int(linesBefore) + BeginsWithOwn();
}
int RankingList::IndexOf(int item) const {
  item -= BeginsWithOwn();
  int before = 0;
  // Relies on lines sorted by `after`. For item 5 and lines after 0 and 3, 0 < 5 and 3 + 1 < 5
  // both count, which gives index 3 again.
  for (const RankingLine& line : lines) before += line.after + before < item;
  return item - before;
}
Standing RankingList::StandingOf(int index) const {
  if (index < 0 || index >= count) return own->standing;
  const auto page = pages.find(index / pageSize);
  const auto at = std::size_t(index % pageSize);
  if (page != pages.end() && at < page->second.size()) return page->second[at];
  // Until its page arrives, a row shows just its place, and `onFill` is called with that too.
  return {.place = ToText(index + 1)};
}

void RankingList::FillRow(RankingRow& row, int item) {
  for (int i = 0; i < int(lines.size()); ++i) {
    if (lines[std::size_t(i)].after + i + BeginsWithOwn() == item) return row.Show(lines[std::size_t(i)]);
  }
  const int index = IndexOf(item);
  row.gameObject->name = "LeaderboardEntry_" + ToText(index, "00");
  Fill(row, StandingOf(index));
  // The standing is looked up at the click, since the page may have arrived after the row was
  // made.
  if (row.button) row.button->onClick.Add(this, [this, index](GameObject*) { onSelect.Raise(StandingOf(index)); });
}
void RankingList::Fill(RankingRow& row, const Standing& standing) {
  row.Show(standing);
  if (row.button) row.button->SetEnabled(!standing.id.empty());
  if (onFill) onFill(row, standing);
}

// ---- The player's own row
void RankingList::SetOwn(Standing standing, int index) {
  // Limited to one step outside the ranking, so that ItemOf() yields exactly the first or the last
  // item for an added row.
  own = {std::move(standing), std::clamp(index, -1, count)};
  // Both edges get a copy of the row; PinOwn() decides which one is seen, if either.
  for (GameObject* edge : {&*pinnedAbove, &*pinnedBelow}) {
    for (const auto& old : edge->Children()) old->Destroy();
    const auto row = Instantiate(itemPrefab, edge);
    Fill(*row, own->standing);
    if (row->button) row->button->onClick.Add(this, [this](GameObject*) { onSelect.Raise(own->standing); });
  }
  if (BeginsWithOwn() || EndsWithOwn()) ShowRows();
  PinOwn();
}
void RankingList::ScrollToOwn() {
  if (!own) return;
  const int item = ItemOf(own->index);
  const ScrollGridView::Range seen = rows->InView();
  if (item < seen.first || item > seen.last) rows->ScrollTo(item);
  PinOwn();
}
void RankingList::PinOwn() {
  const ScrollGridView::Range seen = rows->InView();
  pinnedAbove->SetActive(own && ItemOf(own->index) < seen.first);
  pinnedBelow->SetActive(own && ItemOf(own->index) > seen.last);
}

void RankingList::LateUpdate() {
  PinOwn();
  // An empty ranking has no valid index to clamp to, and nothing to load.
  if (count > 0) AskForPages();
}
