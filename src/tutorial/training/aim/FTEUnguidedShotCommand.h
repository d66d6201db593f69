#pragma once
#include "tutorial/training/CourseLessonCommand.h"

// Gives the player all controls for one shot. It stays until it is destroyed, once the shot is played.
class FTEUnguidedShotCommand final : public CourseLessonCommand<FTEUnguidedShotCommand> {
 private:
  void OnRun() override;
};
