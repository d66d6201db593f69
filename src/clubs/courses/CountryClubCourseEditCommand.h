/*
 * Declares the command that edits the basic data of a course shared with its caller, who reads
 * result once the command has ended.
 */
#pragma once
#include "clubs/courses/CountryClubCourseCreateCommand.h"

class CC_CourseEditPanel;
class ClickListener;

// The first step of a course: its name, and whether it has 9 holes or 18.
class CountryClubCourseEditCommand final : public TypedBaseCommand<CountryClubCourseEditCommand> {
 public:
  using CommandResult = CountryClubCourseCreateCommand::CommandResult;
  static Ref<CountryClubCourseEditCommand> CreateWithDetail(BaseCommand* parent,
                                                            std::shared_ptr<CountryClubCreateCourseData> course,
                                                            int numCoursesCreated);

  // Stays Back unless the continue button was pressed.
  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> WantsToLeave();

  std::shared_ptr<CountryClubCreateCourseData> course;
  int numCoursesCreated = 0;
  // A member, as both the header's callback and WantsToLeave() need it.
  Ref<ClickListener> clicks;
};
