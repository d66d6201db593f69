/*
 * Detects changes by comparing the request body the tournament would send now with the one taken
 * in SetReady.
 */
#include "clubs/tournaments/ClubTournamentPage.h"

#include "clubs/CountryClubData.h"
#include "net/api/clubs/CCCreateTournamentRequest.h"

int ClubTournamentPage::ClubLevel() const { return desk.clubData->experienceLevel; }

std::string ClubTournamentPage::Form() const { return Tournament().RequestData()->GetBody().value_or(""); }

void ClubTournamentPage::SetReady() {
  isReady = true;
  // Saving first keeps values that the panel itself fills in from counting as changes.
  SaveData();
  formBefore = Form();
  desk.menuPanel->EnableInput(true);
}
bool ClubTournamentPage::HasEntries() {
  if (isReady) {
    SaveData();
    if (Form() != formBefore) Tournament().hasEntries = true;
  }
  return Tournament().hasEntries;
}
void ClubTournamentPage::OnExit() { HasEntries(); }
