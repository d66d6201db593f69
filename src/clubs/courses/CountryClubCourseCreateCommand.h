#pragma once
#include <memory>

#include "clubs/courses/CountryClubCreateCourseData.h"
#include "core/commands/TypedBaseCommand.h"

// Puts a course together, or changes one: its name and length, its holes, and the way to the server.
class CountryClubCourseCreateCommand final : public TypedBaseCommand<CountryClubCourseCreateCommand> {
 public:
  enum class CommandResult { Back, Next };  // of its steps
  static Ref<CountryClubCourseCreateCommand> CreateWithDetail(BaseCommand* parent,
                                                              std::shared_ptr<CountryClubCreateCourseData> course,
                                                              int numCoursesCreated);

  std::optional<CCVirtualCourse> resultCourse;  // as the server keeps it; nothing: the player has left

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  Routine Save();
  Routine LearnOutcome();

  std::shared_ptr<CountryClubCreateCourseData> course;
  int numCoursesCreated = 0;
  bool hasNoAnswer = false;  // the server may have made the course
};
