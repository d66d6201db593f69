/*
 * Leads the player through the details and the holes of a course, then saves it with an update or
 * a create request. Both steps share one course object, which is how choices survive another
 * round. The loop ends once resultCourse is set or the player goes back from the first step. A
 * create request without a reply is remembered in hasNoAnswer, so the next Save looks for the
 * course before creating anything.
 */
#include "clubs/courses/CountryClubCourseCreateCommand.h"

#include "clubs/courses/CountryClubCourseEditCommand.h"
#include "clubs/courses/holes/CountryClubCreateCourseHoleSelectCommand.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/CCCourseCreateRequest.h"
#include "net/api/clubs/CCCourseUpdateRequest.h"
#include "net/api/clubs/CCGetVirtualCoursesRequest.h"
#include "net/transport/Send.h"
#include "net/transport/Unanswered.h"
#include "ui/dialogs/UnsavedWork.h"

Ref<CountryClubCourseCreateCommand> CountryClubCourseCreateCommand::CreateWithDetail(
    BaseCommand* parent, std::shared_ptr<CountryClubCreateCourseData> course, int numCoursesCreated) {
  const auto command = TypedBaseCommand::Create(parent);
  command->course = std::move(course);
  command->numCoursesCreated = numCoursesCreated;
  return command;
}

// After a step back or a failure, the first step opens again with all previous choices.
Routine CountryClubCourseCreateCommand::RunInternal() {
  UnsavedWork::Guard(this);
  while (!resultCourse) {
    const auto details = co_await Call(CountryClubCourseEditCommand::CreateWithDetail(this, course, numCoursesCreated));
    if (details->result == CommandResult::Back) co_return;
    const auto holes = co_await Call(CountryClubCreateCourseHoleSelectCommand::CreateWithDetail(this, course));
    // Going back from the holes or failing to save leaves resultCourse empty, which starts another
    // round.
    if (holes->result == CommandResult::Next) co_await Save();
  }
}

Routine CountryClubCourseCreateCommand::Save() {
  const auto send = [this](const auto& request, const char* message) {
    return ::Send(this, request, StringTable::GetString(message));
  };
  // An update needs no lookup after a lost reply: repeating it targets the existing course, while
  // repeating a create could add a second one.
  if (!course->isNewCourse) {
    const auto request = New<CCCourseUpdateRequest>(*course);
    if (co_await send(request, "webrequest.countryclubcourses.virtualupdate")) resultCourse = *request->response;
    co_return;
  }
  if (hasNoAnswer) co_await FetchOutcome();
  // If hasNoAnswer is still set, the lookup failed too and creating now could duplicate the
  // course. If resultCourse is set, the earlier request had worked after all.
  if (hasNoAnswer || resultCourse) co_return;
  const auto request = New<CCCourseCreateRequest>(*course);
  if (co_await send(request, "webrequest.countryclubcourses.virtualcreate")) {
    resultCourse = *request->response;
  } else if (IsUnanswered(*request)) {
    // Only a missing reply leaves the outcome open; after a refusal the next Save can create
    // directly.
    hasNoAnswer = true;
    co_await FetchOutcome();
  }
}

// If a create request got no reply, the list of courses shows whether the course exists.
Routine CountryClubCourseCreateCommand::FetchOutcome() {
  const auto request = New<CCGetVirtualCoursesRequest>();
  if (!co_await Send(this, request, StringTable::GetString("webrequest.countryclubcourses.getvirtual"))) co_return;
  // Cleared once the list arrives, whatever it holds: without a match, the next Save may send a
  // new create request.
  hasNoAnswer = false;
  for (const CCVirtualCourse& made : *request->response) {
    const CountryClubCreateCourseData known(made, course->realCourses);
    // The name alone could belong to another course, so the holes must agree as well.
    if (made.name == course->course.name && known.HoleIds() == course->HoleIds()) resultCourse = made;
  }
}
