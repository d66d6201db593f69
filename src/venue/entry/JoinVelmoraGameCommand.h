#pragma once
#include "core/commands/TypedBaseCommand.h"

// Takes the player into a venue's room after an invitation. With `joiningFromGame`, also starts the flow that follows.
class JoinVelmoraGameCommand final : public TypedBaseCommand<JoinVelmoraGameCommand> {
 public:
  enum class Result { PlayGame, UnableToCreate };

  static Ref<JoinVelmoraGameCommand> Create(BaseCommand* parent, const std::string& actorSessionId,
                                            bool joiningFromGame);
  Result result = Result::UnableToCreate;

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  RoutineOf<bool> Join();

  std::string actorSessionId;
  bool joiningFromGame = false;
};
