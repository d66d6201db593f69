#pragma once
#include <array>
#include <memory>
#include <vector>

#include "engine/ui/Label.h"
#include "engine/ui/controls/Toggle.h"
#include "net/records/CallRouterEnums.h"
#include "tournaments/lists/TournamentResultEntry.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/ScrollGridView.h"

// Lists finished tournaments. The command that shows the panel supplies the list and handles clicks on the rows.
class PastResultsListPanel final : public BasePanel {
 public:
  using Tournaments = std::vector<std::shared_ptr<BaseTournamentData>>;
  struct Range {
    DateRangeFilter days;
    const char* caption;  // string key
  };
  using Ranges = std::array<Range, 3>;

  const Ref<ClickListener> clicks = New<ClickListener>();  // also receives clicks on rows that are created later

  void Init(const Ranges& offered);  // selects the first range
  void StandBelowClubBar() { placeOfClubBar->SetActive(true); }
  void Show(Tournaments ended);

  DateRangeFilter ChosenDays() const;
  bool IsOnlyEnteredChosen() const { return displayEnteredTournamentsCheckbox->Value(); }
  static const TournamentResultEntry* EntryOf(const GameObject* clicked);  // null if no row was clicked

 private:
  void Created() override;
  void FillRow(GameObject* row, int index);

  PartList<Toggle> rangeTabs{this, "rangeTabs"};
  PartList<Label> rangeLabels{this, "rangeLabels"};
  Part<Toggle> displayEnteredTournamentsCheckbox{this, "displayEnteredTournamentsCheckbox"};
  Part<Label> totalEntriesLabel{this, "totalEntriesLabel"};
  Part<GameObject> placeOfClubBar{this, "placeOfClubBar"};
  Part<ScrollGridView> pastResultsGridView{this, "pastResultsGridView"};
  Part<TournamentResultEntry> itemPrefab{this, "itemPrefab"};
  Part<GameObject> noResults{this, "noResults"};

  Ranges ranges{};
  Tournaments tournaments;
};

Ref<PastResultsListPanel> CreatePastResultsListPanel();
