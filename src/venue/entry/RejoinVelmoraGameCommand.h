#pragma once
#include "core/commands/TypedBaseCommand.h"

struct InvitationEvent;

// The server has kept the player's place in a venue's room: back to it, or give it up. Who starts this also starts the
// room's game, once the title can go.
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
  bool isPlaceLost = false;    // none can come any more
};
