/*
 * Shows the table of the chosen week from two stored responses. Init stores them, starts the
 * countdown and selects this week; later selections only read the stored data. CoinLeague makes
 * the rows and lines, and the ranking list displays them.
 */
#include "events/coins/CoinsLeaderboardPanel.h"

#include "core/strings/StringTable.h"
#include "events/coins/CoinLeague.h"
#include "state/player/PlayerRules.h"
#include "ui/PanelLogic.h"
#include "ui/widgets/RankingList.h"

// Defined here because the header only declares RankingList and Label without their contents.
CoinsLeaderboardPanel::CoinsLeaderboardPanel() = default;
CoinsLeaderboardPanel::~CoinsLeaderboardPanel() = default;

PANEL(CreateCoinsLeaderboardPanel, CoinsLeaderboardPanel, "LeagueLeaderboardPanel", BaseWidth)

void CoinsLeaderboardPanel::Init(const GetCoinsLeaderboardResponse& current, const GetCoinsLeaderboardResponse& last) {
  thisWeek = current;
  lastWeek = last;
  // A negative division means that there is no table of last week to show.
  tabLastWeek->gameObject->SetActive(last.division >= 0);
  StartRoutine(CountDown());
  SelectWeek(Week::This);
}

void CoinsLeaderboardPanel::SelectWeek(Week week) {
  const GetCoinsLeaderboardResponse& shown = week == Week::This ? thisWeek : lastWeek;
  const std::string division = PlayerLogic::GetDivisionName(shown.division);
  labelDivision->SetText(week == Week::This
                             ? StringTable::GetFormattedString("coinsLeaderboardDivision", division)
                             : StringTable::GetFormattedString(
                                   "Generic.Labelled", StringTable::GetString("coinLeaderboard.lastWeek"), division));
  // Last week is over, so only the current week has a time left.
  timeLeft->SetActive(week == Week::This);
  ranking->Show(CoinLeague::StandingsOf(shown), CoinLeague::LinesOf(shown));
  ranking->ScrollToOwn();
}

Routine CoinsLeaderboardPanel::CountDown() {
  // Runs without an end and renews the text once a second, even while last week is shown and the
  // time is hidden.
  for (;;) {
    labelTimeLeft->SetText(
        StringTable::GetFormattedString("coinsLeaderboardTimer", PanelLogic::CalculateTimeLeftText()));
    co_await Seconds(1);
  }
}
