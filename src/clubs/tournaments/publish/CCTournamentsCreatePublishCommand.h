#pragma once
#include "clubs/tournaments/ClubTournamentPage.h"

// The last page: all that was decided, and what it costs.
class CCTournamentsCreatePublishCommand final : public ClubTournamentPage {
  Routine RunInternal() override;
};
