/*
 * Shows one of two sections on creation, depending on whether the player is in a country club.
 */
#include "tournaments/past/PastResultsPanel.h"

#include "state/player/PlayerLogic.h"

PANEL(CreatePastResultsPanel, PastResultsPanel, "PastResultsPanel", BaseWidth)

void PastResultsPanel::Created() {
  ccMemberSection->SetActive(PlayerLogic::InCountryClub());
  nonCCMemberSection->SetActive(!PlayerLogic::InCountryClub());
}
