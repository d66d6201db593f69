#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "venue/VelMoraGameSettings.h"

// The way into a venue from the menu: the player chooses a room, which is found or opened, and the range loads.
class CreateVelMoraGameCommand final : public TypedBaseCommand<CreateVelMoraGameCommand> {
 public:
  enum class Result { Cancel, PlayGame, UnableToCreate };
  Result result = Result::Cancel;

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  RoutineOf<bool> OpenRoom();

  VelMoraGameSettings gameSettings;
};
