#pragma once
#include "tutorial/training/CourseLessonCommand.h"

// Has the player look at the putt from behind the hole.
class FTEReversePuttViewCommand final : public CourseLessonCommand<FTEReversePuttViewCommand> {
 private:
  Routine RunInternal() override;
};
