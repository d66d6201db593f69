#pragma once
#include <set>

#include "ui/widgets/RankingRow.h"

class ScrollGridView;

// A ranking of any length: `<ranking field="board">` with a row template. Rows exist only near what is seen, and the
// player's own stays at the edge while it is out of view.
//   board->Show(standings);                              all at once,
//
//   board->onPageNeeded.Add(this, &MyPanel::LoadPage);   or page by page, wherever the player scrolls to
//   board->ShowPages(total, pageSize);
//   board->SetPage(page, standings);
class RankingList final : public TemplateParts {
 public:
  RankingList();

  Event<void(const Standing&)> onSelect;                     // a row that has a button was pressed
  std::function<void(RankingRow&, const Standing&)> onFill;  // fills parts that only this board has, such as flags

  void Show(std::vector<Standing> all, std::vector<RankingLine> between = {});  // from the top

  // Raised for one page at a time, first for visible ones.
  Event<void(int page)> onPageNeeded;
  void ShowPages(int count, int pageSize, std::vector<RankingLine> between = {});
  void SetPage(int page, std::vector<Standing> standings);
  void GiveUpPage();  // call if loading failed; retried when the player scrolls back

  // Only needed if the player's own row isn't on a loaded page. If `index` is below 0 or beyond the last place, the row
  // is added at the beginning or at the end of the list.
  void SetOwn(Standing standing, int index);
  void ScrollToOwn();  // unless it can be seen

 private:
  struct Own {
    Standing standing;
    int index = 0;
  };

  void Created() override;
  void LateUpdate() override;
  void Begin(int newCount, int newPageSize, std::vector<RankingLine> between);
  void AddPage(int page, std::vector<Standing> standings);
  void ShowRows();
  void FillRow(RankingRow& row, int item);
  void Fill(RankingRow& row, const Standing& standing);
  Standing StandingOf(int index) const;
  int ItemOf(int index) const;
  int IndexOf(int item) const;
  void AskForPages();
  bool BeginsWithOwn() const { return own && own->index < 0; }
  bool EndsWithOwn() const { return own && own->index >= count; }
  void PinOwn();

  Part<ScrollGridView> rows{this, "rows"};
  Part<RankingRow> itemPrefab{this, "itemPrefab"};
  Part<GameObject> pinnedAbove{this, "pinnedAbove"};
  Part<GameObject> pinnedBelow{this, "pinnedBelow"};

  int count = 0, pageSize = 1;
  std::map<int, std::vector<Standing>> pages;
  std::optional<int> loadingPage;
  std::set<int> failedPages;
  std::vector<RankingLine> lines;
  std::optional<Own> own;
};
