/*
 * Shows exactly one of three sections: joining for players without a club, a notice for members
 * without the permission, and creation for members who have it.
 */
#include "tournaments/lists/Tournaments2021CCTournamentsEntry.h"

#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

void Tournaments2021CCTournamentsEntry::Init() {
  const bool isMember = PlayerLogic::InCountryClub(), mayCreate = SessionLogic::HasClubPermissions("CreateTourney");
  joinClubSection->SetActive(!isMember);
  noPermissionSection->SetActive(isMember && !mayCreate);
  createTournamentSection->SetActive(isMember && mayCreate);
}
