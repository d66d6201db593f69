#pragma once
#include "tutorial/training/CourseLessonCommand.h"

// Has the player drag the aim onto the pin, in the view of the target, and leads back to the golfer. The shot keeps the
// aim.
class FTEAimCommand final : public CourseLessonCommand<FTEAimCommand> {
 private:
  Routine RunInternal() override;
  Routine ShowView(const struct CoverageDef* view);
};
