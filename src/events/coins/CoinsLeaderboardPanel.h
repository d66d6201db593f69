#pragma once
#include <array>

#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "events/coins/CoinLeaderboardEntries.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct GetCoinsLeaderboardResponse;

// The coin league of two weeks, a tab for each.
class CoinsLeaderboardPanel final : public BasePanel {
 public:
  void Init(const GetCoinsLeaderboardResponse& thisWeek, const GetCoinsLeaderboardResponse& lastWeek);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(tabCurrentWeek, tabLastWeek); }
  void SelectTab(int index);
  void ShowOwnRow();  // scrolls to the player, if need be

 private:
  struct SubPanel {
    Part<GameObject> subPanelParent;
    Part<ScrollView> leaderboardScrollView;
    Part<GameObject> leaderboardGrid;
    Ref<CoinLeaderboardPlayerEntry> currentPlayerEntry;
  };

  void Fill(SubPanel& tab, const GetCoinsLeaderboardResponse& week);
  Routine CountDown();

  std::array<SubPanel, 2> subPanels{{{{this, "currentWeek"}, {this, "currentWeekView"}, {this, "currentWeekRows"}, {}},
                                     {{this, "lastWeek"}, {this, "lastWeekView"}, {this, "lastWeekRows"}, {}}}};
  Part<Toggle> tabCurrentWeek{this, "tabCurrentWeek"};
  Part<Toggle> tabLastWeek{this, "tabLastWeek"};
  Part<Label> labelDivision{this, "labelDivision"};
  Part<Label> labelTimeLeft{this, "labelTimeLeft"};
  Part<CoinLeaderboardPlayerEntry> playerEntryPrefab{this, "playerEntryPrefab"};
  Part<CoinLeaderboardDividerEntry> dividerEntryPrefab{this, "dividerEntryPrefab"};
  std::size_t selectedSubPanelIndex = 0;
};

Ref<CoinsLeaderboardPanel> CreateCoinsLeaderboardPanel();
