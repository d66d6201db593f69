/*
 * Shows the tabs that suit the player's membership and turns toggle changes into onTab events that
 * carry the tab's position.
 */
#include "clubs/home/CCHomeMenuPanel.h"

#include "state/session/GlobalFlagsManager.h"

PANEL(CreateCCHomeMenuPanel, CCHomeMenuPanel, "CountryClubs/CCHomeMenuPanel", BaseWidth)

void CCHomeMenuPanel::Init(bool isInClub) {
  const auto show = [this](Tab tab, bool isShown) { tabButtons[std::size_t(tab)]->gameObject->SetActive(isShown); };
  show(Tab::Goals, isInClub);
  show(Tab::Leaderboards, isInClub && GlobalFlagsManager::Flags().isCCLeaderboardsEnabled);
  show(Tab::Chat, isInClub);
  show(Tab::Tools, isInClub);

  for (std::size_t index = 0; index < tabButtons.size(); ++index) {
    tabButtons[index]->onChange.Add(this, [this, index](Toggle* button) {
      // A toggle that is switched off also reports a change; without this check, leaving a tab
      // would raise onTab for it.
      if (button->Value()) onTab.Raise(Tab(index));
    });
  }
}

void CCHomeMenuPanel::SetActiveButton(Tab tab) { tabButtons[std::size_t(tab)]->Set(true, Toggle::Notify::No); }
