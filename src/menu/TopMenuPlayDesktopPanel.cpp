/*
 * Fills the desktop's grid with multiplayer or single-player cards, as the toggle says, and does
 * so anew, scrolled to the top, at creation and whenever the toggle changes.
 */
#include "menu/TopMenuPlayDesktopPanel.h"

PANEL(CreateTopMenuPlayDesktopPanel, TopMenuPlayDesktopPanel, "Desktop/Multiplayer/MPGameMenuPanel", BaseWidth)

void TopMenuPlayDesktopPanel::Created() {
  multiPlayerButton->onChange.Add(this, [this](Toggle*) { ShowTab(); });
  ShowTab();
}
void TopMenuPlayDesktopPanel::ShowTab() {
  ShowModes(
      multiPlayerButton->Value() ? TopMenuLogic::DesktopMultiplayerOrder() : TopMenuLogic::DesktopSinglePlayerOrder(),
      modeEntryPrefab, shootoutModeEntryPrefab, modeGrid->gameObject);
  StartRoutine(RepositionScrollViewAndShowTopOfView(modeGrid, modescrollView, false));
}
