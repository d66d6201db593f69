#pragma once
#include "clubs/ClubCourses.h"
#include "core/commands/TypedBaseCommand.h"

class CC_CourseCreateHomePanel;

// Lists the club's custom courses, and lets the player create, edit and delete them.
class CountryClubCreateCourseHomeCommand final : public TypedBaseCommand<CountryClubCreateCourseHomeCommand> {
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  RoutineOf<bool> LoadCourses();
  RoutineOf<bool> LoadRealCourses();
  Routine EditCourse(std::optional<CCVirtualCourse> edited);  // nullopt: creates a new course

  std::vector<CCVirtualCourse> courses;
  std::vector<RealCourse> realCourses;  // loaded once, before the first course is created or edited
  Ref<CC_CourseCreateHomePanel> createHomePanel;
};
