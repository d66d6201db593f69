#pragma once
#include "tutorial/training/CourseLessonCommand.h"

// Explains the small map, and asks for a press on the button that changes the view.
class FTEMapZoomCommand final : public CourseLessonCommand<FTEMapZoomCommand> {
 private:
  Routine RunInternal() override;
};
