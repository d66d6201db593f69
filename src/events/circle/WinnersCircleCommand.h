#pragma once
#include "core/commands/TypedBaseCommand.h"

// The screens of the winners' circle: an introduction when the player opens an event for the first time, then the
// event.
class WinnersCircleCommand final : public TypedBaseCommand<WinnersCircleCommand> {
 public:
  enum class CommandResult { Back, BundleError, PlayShot };
  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> LoadMenuTextures();
  bool IsNewToPlayer();
};
