#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "play/game/flow/PlayGameCommand.h"
#include "ui/BasePanel.h"

// Plays the game with others that has been set up, in the main menu's place. It takes the game up again after a break,
// and hands over to the menu, to another game or to a rematch.
class PlayMpGameCommand final : public TypedBaseCommand<PlayMpGameCommand> {
 public:
  enum class Result { None, Complete, Ended, Aborted, JoinGame, Restarted };

  // The panel stays up until the game has loaded.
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

  Ref<ILoadGamePanel> loadGamePanel;
  Ref<PlayGameCommand> playGameCommand;
  bool hasActorSessionExpired = false;
};
