#pragma once
#include "clubs/ClubCourses.h"
#include "core/commands/TypedBaseCommand.h"

class CC_CourseCreateHomePanel;

// The courses that the club has put together, and the ways to a new one, to changes, and to get rid of some.
class CountryClubCreateCourseHomeCommand final : public TypedBaseCommand<CountryClubCreateCourseHomeCommand> {
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  RoutineOf<bool> LoadCourses();
  RoutineOf<bool> LoadRealCourses();
  Routine EditCourse(std::optional<CCVirtualCourse> edited);  // nothing: makes a new one

  std::vector<CCVirtualCourse> courses;
  std::vector<RealCourse> realCourses;  // asked for once, when the first course is made or changed
  Ref<CC_CourseCreateHomePanel> createHomePanel;
};
