#pragma once
#include "play/game/flow/PlayGameCommand.h"

class GameSetupRequest;

// Plays a game that has been set up for a single player, and repeats it when the player restarts. Replaces the main
// menu, and destroys itself after it has started the menu again or joined another player's game.
class PlaySpGameCommand final : public TypedBaseCommand<PlaySpGameCommand> {
 private:
  void OnRun() override { StartRoutine(Play()); }
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  Routine Play();
  RoutineOf<PlayGameCommand::Result> PlayOnce();
  RoutineOf<bool> SetUpAgain();
  RoutineOf<Ref<GameSetupRequest>> AskToPlayAgain();  // null if there is no new game
  Routine DeleteGame();
  Routine ShowPostGameAd();
  Routine ReturnToMainMenu();
  void JoinMpGame();
};
