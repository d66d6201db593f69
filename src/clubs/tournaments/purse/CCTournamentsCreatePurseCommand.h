#pragma once
#include "clubs/tournaments/ClubTournamentPage.h"

class CCTournamentsCreatePursePanel;

// The wizard's fourth page: entry fee, purse and payout.
class CCTournamentsCreatePurseCommand final : public ClubTournamentPage {
  Routine RunInternal() override;
  void SaveData() override;
  RoutineOf<std::optional<int>> AskForAmount(bool isFee);

  Ref<CCTournamentsCreatePursePanel> pursePanel;
};
