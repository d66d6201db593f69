#pragma once
#include "events/coins/SelectedCoinGame.h"
#include "events/shootouts/flow/ShootoutsBaseCommand.h"

class MPVersusPanel;

// Starts the next game of the player's round: a coin game in the level's room, against any opponent.
class ShootoutsPlayGameCommand final : public ShootoutsBaseCommand {
 public:
  Ref<MPVersusPanel> versusPanel;  // set on success

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
  Routine FindOpponent(SelectedCoinGame game);
  Routine NotEnoughCoins();
  void LogCoinsEvent(const SelectedCoinGame& game) const;
};
