#pragma once
#include <string>
#include <vector>

#include "core/commands/TypedBaseCommand.h"

class CC_CourseCreateHomePanel;
class CC_CourseEntry;

// Lets the player mark courses of the club, and removes them.
class CountryClubCourseDeleteCommand final : public TypedBaseCommand<CountryClubCourseDeleteCommand> {
 public:
  enum class CommandResult { None, CoursesDeleted };
  static Ref<CountryClubCourseDeleteCommand> Create(BaseCommand* parent, CC_CourseCreateHomePanel* homePanel);

  CommandResult result = CommandResult::None;
  std::vector<std::string> deletedCodes;

 private:
  Routine RunInternal() override;
  void Destroyed() override;
  void ToggleSelection(CC_CourseEntry* entry);
  RoutineOf<bool> Confirm();
  Routine DeleteCourse(Ref<CC_CourseEntry> entry);

  Ref<CC_CourseCreateHomePanel> createHomePanel;
  std::vector<Ref<CC_CourseEntry>> deleteCourses;  // in the order in which they were marked
};
