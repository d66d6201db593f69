#pragma once
#include "clubs/tournaments/ClubTournamentPage.h"
#include "core/terms/Tier.h"

class CCTournamentsCreateExtrasPanel;

// The third page: when the tournament starts, with which clubs and how much time it is played, who may enter, and what
// its tees and pins look like.
class CCTournamentsCreateExtrasCommand final : public ClubTournamentPage {
 public:
  bool firstRun = false;  // the usual settings stand there at first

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
