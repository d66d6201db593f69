#pragma once
#include "clubs/tournaments/ClubTournamentPage.h"

class CCTournamentsCreateDetailsPanel;

// The first page: rounds or a bracket, strokes or a challenge, a name and a few words.
class CCTournamentsCreateDetailsCommand final : public ClubTournamentPage {
  Routine RunInternal() override;
  void SaveData() override;

  Ref<CCTournamentsCreateDetailsPanel> detailsPanel;
};
