#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "play/game/flow/PlayGameCommand.h"
#include "ui/BasePanel.h"

class MultiLoader;

// Plays a multiplayer game that has been set up, in place of the main menu. Resumes the game after an interruption, and
// ends by starting the menu, another game or a rematch.
class PlayMpGameCommand final : public TypedBaseCommand<PlayMpGameCommand> {
 public:
  enum class Result { None, Complete, Ended, Aborted, JoinGame, Restarted };

  // `loadGamePanel` stays visible until the game has loaded.
  static Ref<PlayMpGameCommand> Create(BaseCommand* parent, const Ref<BasePanel>& loadGamePanel);

  Result result = Result::None;

 private:
  void OnRun() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  Routine Play();
  RoutineOf<PlayGameCommand::Result> PlayOnce();
  RoutineOf<bool> ResumeGame();
  Routine DeleteGame(bool showsResult);
  Routine DeleteSavedRound();
  Routine ReturnToMainMenu();
  void JoinGame();
  void Rematch();
  void LeaveGame();

  void OnRequestQueueNotification(RavorerRequestQueueCommand::Notification notification);
  void ShowSessionCheck(RavorerRequestQueueCommand::Notification notification);

  Ref<ILoadGamePanel> loadGamePanel;
  Ref<PlayGameCommand> playGameCommand;
  Ref<MultiLoader> sessionCheck;
  bool hasActorSessionExpired = false;
};
