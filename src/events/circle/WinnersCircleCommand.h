#pragma once
#include "core/commands/TypedBaseCommand.h"

// The screens of the winners' circle, from the menu on: what it is, the first time that a player opens an event, and
// then the event.
class WinnersCircleCommand final : public TypedBaseCommand<WinnersCircleCommand> {
 public:
  enum class CommandResult { Back, BundleError, PlayShot };
  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> LoadMenuTextures();
  bool IsNewToPlayer();
};
