#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "net/records/SavedGame.h"
#include "play/game/flow/IMPVersusPanel.h"

class RavorerRequest;
class ResumeMPGamePanel;

// After signing in, takes the player back into an interrupted multiplayer game, if there still is one.
class ResumeMPGamePromptCommand final : public TypedBaseCommand<ResumeMPGamePromptCommand> {
 public:
  enum class Result { NoGame, PlayGame };
  Result result = Result::NoGame;
  Ref<IMPVersusPanel> versusPanel;  // stays open if the result is PlayGame
  std::optional<SavedMultiplayerGame> savedGame;

  // Asks the player before resuming the game. Currently unused.
  Routine ShowSavedGame(SavedMultiplayerGame game);

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void OnExit() override;

  RoutineOf<bool> SendStep(Ref<RavorerRequest> request);
  RoutineOf<bool> FindGame();
  RoutineOf<bool> CancelOpenGames();
  Routine Resume();
  Routine DeleteGame(unsigned flags);

  Ref<ResumeMPGamePanel> resumePanel;
};
