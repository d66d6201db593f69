#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "play/world/CourseConfig.h"

class CourseSelector;

// Lets the player pick one of some courses, for features that put games together.
class CourseSelectionCommand final : public TypedBaseCommand<CourseSelectionCommand> {
 public:
  static Ref<CourseSelectionCommand> CreateWithFilteredList(BaseCommand* parent,
                                                            std::vector<const CourseConfig::Course*> courses);

  Ref<CourseSelector> selectedCourse;  // the tile, which goes with this command; absent: none was picked

 private:
  Routine RunInternal() override;

  std::vector<const CourseConfig::Course*> filterList;
};
