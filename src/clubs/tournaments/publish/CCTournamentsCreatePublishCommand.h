#pragma once
#include "clubs/tournaments/ClubTournamentPage.h"

// The wizard's last page: a summary of all settings, and the cost.
class CCTournamentsCreatePublishCommand final : public ClubTournamentPage {
  Routine RunInternal() override;
};
