#pragma once
#include "play/game/flow/PlayGameCommand.h"

class GameSetupRequest;

// Plays the game that has been set up for the player alone, as often as they restart it. It takes the main menu's
// place, and destroys itself when it has handed over to the menu or to another player's game.
class PlaySpGameCommand final : public TypedBaseCommand<PlaySpGameCommand> {
 private:
  void OnRun() override { StartRoutine(Play()); }
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  Routine Play();
  RoutineOf<PlayGameCommand::Result> PlayOnce();
  RoutineOf<bool> SetUpAgain();
  RoutineOf<Ref<GameSetupRequest>> AskToPlayAgain();  // or nothing, when there is no other game
  Routine DeleteGame();
  Routine ShowPostGameAd();
  Routine ReturnToMainMenu();
  void JoinMpGame();
};
