#pragma once
#include "events/shootouts/flow/ShootoutsBaseCommand.h"

class ShootoutsScorecardPanel;
struct GameSession;

// Fills the shootout page of a scorecard, including the holes of the current game.
class ShootoutsScorecardCommand final : public ShootoutsBaseCommand {
 public:
  // Creates the page and loads it in the background. The scorecard shows the page with its tab.
  static Ref<ShootoutsScorecardPanel> Start(BaseCommand* scorecard);

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;

  Ref<ShootoutsScorecardPanel> shootoutsScorecardPanel;
  std::int32_t roundNumber = 0, roundCycle = 0;
};

// Adds the local player's finished holes to the result from the server.
void MergeGameInto(ShootoutPlayerResults::Result& result, const GameSession& game);
