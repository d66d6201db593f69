#pragma once
#include "clubs/tournaments/ClubTournamentPage.h"

class CCTournamentsCreateDetailsPanel;

// The wizard's first page: rounds or bracket, game type, name and description.
class CCTournamentsCreateDetailsCommand final : public ClubTournamentPage {
  Routine RunInternal() override;
  void SaveData() override;

  Ref<CCTournamentsCreateDetailsPanel> detailsPanel;
};
