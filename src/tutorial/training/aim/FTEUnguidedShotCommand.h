#pragma once
#include "tutorial/training/CourseLessonCommand.h"

// Gives the player all controls for one shot. The command runs until it is destroyed, after the shot.
class FTEUnguidedShotCommand final : public CourseLessonCommand<FTEUnguidedShotCommand> {
 private:
  void OnRun() override;
};
