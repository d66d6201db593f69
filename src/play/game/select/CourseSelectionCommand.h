#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "play/world/CourseConfig.h"

class CourseSelector;

// Lets the player pick one of the given courses.
class CourseSelectionCommand final : public TypedBaseCommand<CourseSelectionCommand> {
 public:
  static Ref<CourseSelectionCommand> CreateWithFilteredList(BaseCommand* parent,
                                                            std::vector<const CourseConfig::Course*> courses);

  Ref<CourseSelector> selectedCourse;  // null if none was picked; destroyed with this command

 private:
  Routine RunInternal() override;

  std::vector<const CourseConfig::Course*> filterList;
};
