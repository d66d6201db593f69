#include "clubs/tournaments/ClubTournamentPage.h"

#include "clubs/CountryClubData.h"

int ClubTournamentPage::ClubLevel() const { return desk.clubData->experienceLevel; }

void ClubTournamentPage::SetReady() {
  isReady = true;
  desk.menuPanel->EnableInput(true);
}
void ClubTournamentPage::OnExit() {
  if (isReady) SaveData();
}
