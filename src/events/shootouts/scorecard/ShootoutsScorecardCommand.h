#pragma once
#include "events/shootouts/flow/ShootoutsBaseCommand.h"

class ShootoutsScorecardPanel;
struct GameSession;

// Fills the shootout's page of a scorecard, with the holes that the game has just brought.
class ShootoutsScorecardCommand final : public ShootoutsBaseCommand {
 public:
  // Makes the page, and fills it behind the scorecard, which shows it with its tab.
  static Ref<ShootoutsScorecardPanel> Start(BaseCommand* scorecard);

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;

  Ref<ShootoutsScorecardPanel> shootoutsScorecardPanel;
  std::int32_t roundNumber = 0, roundCycle = 0;
};

// Adds the finished holes of the local player to those that the server knows of.
void MergeGameInto(ShootoutPlayerResults::Result& result, const GameSession& game);
