#include "events/coins/CoinsLeaderboardPanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/ui/templates/Template.h"
#include "net/api/events/GetCoinsLeaderboardRequest.h"
#include "state/player/PlayerRules.h"
#include "ui/PanelLogic.h"

PANEL(CreateCoinsLeaderboardPanel, CoinsLeaderboardPanel, "LeagueLeaderboardPanel", BaseWidth)

void CoinsLeaderboardPanel::Init(const GetCoinsLeaderboardResponse& thisWeek,
                                 const GetCoinsLeaderboardResponse& lastWeek) {
  Fill(subPanels[0], thisWeek);
  const bool hadPlace = lastWeek.division >= 0;
  tabLastWeek->gameObject->SetActive(hadPlace);
  if (hadPlace) Fill(subPanels[1], lastWeek);
  SelectTab(0);
  labelDivision->SetText(
      StringTable::GetFormattedString("coinsLeaderboardDivision", PlayerLogic::GetDivisionName(thisWeek.division)));
  StartRoutine(CountDown());
}

void CoinsLeaderboardPanel::Fill(SubPanel& tab, const GetCoinsLeaderboardResponse& week) {
  const auto& settings = MobileConfigRepository::Vars().softCurrency.leaderboardSetting;
  const int division = week.division, count = int(week.leaderboardEntries.size());
  const int changing = division == 0 ? count : settings.playersChangingDivision;
  const bool canRise = division <= settings.maxPromotableDivision;
  const bool canFall = division >= settings.minDemotableDivision && 2 * changing < count;

  auto region = canRise ? LeagueRegion::Promotion : LeagueRegion::Stay;
  for (int i = 0; i < count; ++i) {
    if (canRise && i == changing) {
      Instantiate(dividerEntryPrefab, tab.leaderboardGrid)->Init(true, division);
      region = LeagueRegion::Stay;
    } else if (canFall && i == count - changing) {
      Instantiate(dividerEntryPrefab, tab.leaderboardGrid)->Init(false, division);
      region = LeagueRegion::Demotion;
    }
    const auto row = Instantiate(playerEntryPrefab, tab.leaderboardGrid);
    row->Init(week.leaderboardEntries[std::size_t(i)], region, division);
    if (row->BelongsToLocalPlayer()) tab.currentPlayerEntry = row;
  }
}

void CoinsLeaderboardPanel::SelectTab(int index) {
  selectedSubPanelIndex = std::size_t(index);
  for (std::size_t i = 0; i < subPanels.size(); ++i) subPanels[i].subPanelParent->SetActive(i == selectedSubPanelIndex);
}

void CoinsLeaderboardPanel::ShowOwnRow() {
  const SubPanel& tab = subPanels[selectedSubPanelIndex];
  tab.leaderboardScrollView->ResetPosition();
  if (tab.currentPlayerEntry) tab.leaderboardScrollView->Reveal(tab.currentPlayerEntry->gameObject);
}

Routine CoinsLeaderboardPanel::CountDown() {
  for (;;) {
    labelTimeLeft->SetText(
        StringTable::GetFormattedString("coinsLeaderboardTimer", PanelLogic::CalculateTimeLeftText()));
    co_await Seconds(60);
  }
}
