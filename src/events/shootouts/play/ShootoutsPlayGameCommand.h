#pragma once
#include "events/coins/SelectedCoinGame.h"
#include "events/shootouts/flow/ShootoutsBaseCommand.h"

class MPVersusPanel;

// The next game of the player's round: a game for coins in the room of their level, against whoever comes.
class ShootoutsPlayGameCommand final : public ShootoutsBaseCommand {
 public:
  Ref<MPVersusPanel> versusPanel;  // of a game that is to be played

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
  Routine FindOpponent(SelectedCoinGame game);
  Routine NotEnoughCoins();
  void LogCoinsEvent(const SelectedCoinGame& game) const;
};
