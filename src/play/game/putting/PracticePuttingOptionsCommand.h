/*
 * Declares a command that shows one of two dialogs, chosen by the mode given to Create, and leaves
 * its outcome in result for the caller to read once it has run.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/terms/GreenSpeed.h"
#include "state/game/PracticePuttingConfig.h"

// Lets a player who practises putting choose another speed, or another green.
class PracticePuttingOptionsCommand final : public TypedBaseCommand<PracticePuttingOptionsCommand> {
 public:
  enum class Mode { GreenSpeed, CourseChange };
  enum class Result { ChangeGreenSpeed, ChangeCourse, Cancel };
  static Ref<PracticePuttingOptionsCommand> Create(BaseCommand* parent, Mode mode);

  // Stays Cancel until a dialog has finished.
  Result result = Result::Cancel;

 private:
  Routine RunInternal() override;
  RoutineOf<Result> ChooseGreenSpeed();
  RoutineOf<Result> ChooseGreen();
  RoutineOf<bool> UpdateGreenSpeed(GreenSpeed speed);

  Mode displayMode = Mode::GreenSpeed;
};
