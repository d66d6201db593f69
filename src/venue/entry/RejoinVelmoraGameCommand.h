#pragma once
#include "core/commands/TypedBaseCommand.h"

struct InvitationEvent;

// Asks whether the player returns to the place that the server has kept in a venue's room. The caller must then start
// the room's game, once the title screen can close.
class RejoinVelmoraGameCommand final : public TypedBaseCommand<RejoinVelmoraGameCommand> {
 public:
  enum class Result { NoGame, PlayGame };
  Result result = Result::NoGame;

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  RoutineOf<bool> AskToRejoin();
  RoutineOf<bool> FindPlace();
  Routine GiveUpPlace();

  std::string actorSessionId;  // of the server's invitation back
  bool isPlaceLost = false;    // no invitation can arrive any more
};
