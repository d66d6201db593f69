#pragma once
#include "core/commands/TypedBaseCommand.h"

class WinnersCircleEventPanel;
class WinnersCircleTargetEntry;

// The screen of an event, with its chests and its hole. If the player takes a shot, the command ends with a game that
// is ready to be played.
class WinnersCircleEventCommand final : public TypedBaseCommand<WinnersCircleEventCommand> {
 public:
  enum class CommandResult { Back, PlayShot };
  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;
  Routine LoadDefinitions();
  Routine LoadCourse(std::string eventId, std::string holeAddress);
  Routine ShowFaq();
  Routine ShowPrizes(Ref<WinnersCircleTargetEntry> chest);
  RoutineOf<bool> SetUpGame();
  Routine RefreshEvents();

  Ref<WinnersCircleEventPanel> eventPanel;
};
