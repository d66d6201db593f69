#pragma once
#include "clubs/tournaments/ClubTournamentPage.h"
#include "core/terms/Tier.h"

class CCTournamentsCreateExtrasPanel;

// The wizard's third page: start time, clubs, shot clock, tiers that may enter, and the look of tee markers and flags.
class CCTournamentsCreateExtrasCommand final : public ClubTournamentPage {
 public:
  bool firstRun = false;  // start with the default settings

 private:
  Routine RunInternal() override;
  void SaveData() override;

  Routine HandleClick(Ref<GameObject> clicked);
  Routine ShowClubs();
  Routine AskForShotClock();
  Routine AskForTiers();

  Ref<CCTournamentsCreateExtrasPanel> extrasPanel;
  std::vector<bool> tierStatus;  // by tier: whether its players may enter
};
