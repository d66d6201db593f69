#pragma once
#include "clubs/tournaments/ClubTournamentPage.h"

class CCTournamentsCreatePursePanel;

// The fourth page: what entering costs, what the creator adds, and who gets it.
class CCTournamentsCreatePurseCommand final : public ClubTournamentPage {
  Routine RunInternal() override;
  void SaveData() override;
  RoutineOf<std::optional<int>> AskForAmount(bool isFee);

  Ref<CCTournamentsCreatePursePanel> pursePanel;
};
