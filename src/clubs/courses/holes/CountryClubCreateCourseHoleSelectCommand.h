/*
 * Declares the command that fills the slots of a course shared with its caller; the holes arrive
 * there directly, and result only tells which way the player left.
 */
#pragma once
#include "clubs/courses/CountryClubCourseCreateCommand.h"

class CC_CourseHoleSelectEditPanel;
class ClickListener;

// The second step of a course: choosing its holes from real courses.
class CountryClubCreateCourseHoleSelectCommand final
    : public TypedBaseCommand<CountryClubCreateCourseHoleSelectCommand> {
 public:
  using CommandResult = CountryClubCourseCreateCommand::CommandResult;
  static Ref<CountryClubCreateCourseHoleSelectCommand> CreateWithDetail(
      BaseCommand* parent, std::shared_ptr<CountryClubCreateCourseData> course);

  // Stays Back unless the player continued with a complete course.
  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  Routine ShowHelp();
  Routine SelectRealCourse();

  std::shared_ptr<CountryClubCreateCourseData> course;
  Ref<CC_CourseHoleSelectEditPanel> holeSelectPanel;
  // A member, so that the header's callback can add its fake click.
  Ref<ClickListener> clicks;
};
