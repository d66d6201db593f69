#pragma once
#include "core/commands/TypedBaseCommand.h"

class WinnersCircleEventPanel;
class WinnersCircleTargetEntry;

// The screen of an event: its chests and its hole, what it is about, and the shots. One that is taken leaves a game
// ready to be played.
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
