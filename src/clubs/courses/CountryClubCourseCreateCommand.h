#pragma once
#include <memory>

#include "clubs/courses/CountryClubCreateCourseData.h"
#include "core/commands/TypedBaseCommand.h"

// Creates or edits a custom course: its name and length, its holes, and the request to the server.
class CountryClubCourseCreateCommand final : public TypedBaseCommand<CountryClubCourseCreateCommand> {
 public:
  enum class CommandResult { Back, Next };  // of each step
  static Ref<CountryClubCourseCreateCommand> CreateWithDetail(BaseCommand* parent,
                                                              std::shared_ptr<CountryClubCreateCourseData> course,
                                                              int numCoursesCreated);

  std::optional<CCVirtualCourse> resultCourse;  // as saved by the server; nullopt: cancelled

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  Routine Save();
  Routine FetchOutcome();

  std::shared_ptr<CountryClubCreateCourseData> course;
  int numCoursesCreated = 0;
  bool hasNoAnswer = false;  // no reply: the course may exist
};
