#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Lets a player who practises putting choose another speed, or another green.
class PracticePuttingOptionsCommand final : public TypedBaseCommand<PracticePuttingOptionsCommand> {
 public:
  enum class Mode { GreenSpeed, CourseChange };
  enum class Result { ChangeGreenSpeed, ChangeCourse, Cancel };

  static Ref<PracticePuttingOptionsCommand> Create(BaseCommand* parent, Mode mode) {
    auto command = TypedBaseCommand::Create(parent);
    command->displayMode = mode;
    return command;
  }

  Result result = Result::Cancel;

 private:
  Routine RunInternal() override { co_return NotBuilt("select: the options of practice putting"); }

  Mode displayMode = Mode::GreenSpeed;
};
