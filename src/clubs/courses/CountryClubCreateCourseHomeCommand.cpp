/*
 * Drives the list of custom courses: it loads them, shows them and handles one click at a time
 * until the back key. Creating, editing and deleting run as child commands, whose results are
 * first applied to the local list. Only then is the list loaded again and the panel refilled, so
 * the change is visible even if that request fails.
 */
#include "clubs/courses/CountryClubCreateCourseHomeCommand.h"

#include "clubs/courses/CC_CourseCreateHomePanel.h"
#include "clubs/courses/CountryClubCourseCreateCommand.h"
#include "clubs/courses/CountryClubCourseDeleteCommand.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "menu/header/HeaderEntry.h"
#include "menu/title/BackdropCoverCommand.h"
#include "net/api/clubs/CCGetVirtualCoursesRequest.h"
#include "net/api/clubs/GetRealCoursesRequest.h"
#include "net/transport/Send.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"
#include "ui/look/ColorLogic.h"

using StringTable::GetString;

Routine CountryClubCreateCourseHomeCommand::RunInternal() {
  HeaderEntry::Show(this, HeaderCommand::TemplateAllExceptProfile(), "CC.CustomCourses.CustomCourses");

  if (!co_await LoadCourses()) co_return;  // An empty panel would claim that there are no courses.
  BackdropCoverCommand::CreateAndRun(this, ColorLogic::CountryClubs);
  createHomePanel = OwnPanel(this, CreateCC_CourseCreateHomePanel());
  createHomePanel->Init(courses);
  for (;;) {
    // Made anew in each round, after the Init() calls below may have given the panel a changed
    // list.
    const auto clicks = createHomePanel->CreateClickListener();
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    if (clicked == ApplicationEventManager::AndroidBackKeyObject()) co_return;
    if (clicked == createHomePanel->createCourseButton->gameObject) {
      co_await EditCourse(std::nullopt);
    } else if (clicked == createHomePanel->removeCoursesButton->gameObject) {
      const auto removal = co_await Call(CountryClubCourseDeleteCommand::Create(this, createHomePanel));
      // Nothing was deleted because the player cancelled or marked no course, so the list needs no
      // reload.
      if (removal->result != CountryClubCourseDeleteCommand::CommandResult::CoursesDeleted) continue;
      // Uses the codes of the deletions that succeeded, so courses whose deletion failed stay in
      // the list.
      std::erase_if(courses,
                    [&](const auto& course) { return std::ranges::count(removal->deletedCodes, course.code); });
      co_await LoadCourses();
      createHomePanel->Init(courses);
    } else if (const auto* entry = createHomePanel->EntryOf(clicked)) {
      co_await EditCourse(entry->course);
    }
  }
}

// If loading fails, the known courses stay.
RoutineOf<bool> CountryClubCreateCourseHomeCommand::LoadCourses() {
  const auto request = New<CCGetVirtualCoursesRequest>();
  if (!co_await Send(this, request, GetString("webrequest.countryclubcourses.getvirtual"))) co_return false;
  courses = *request->response;
  co_return true;
}
RoutineOf<bool> CountryClubCreateCourseHomeCommand::LoadRealCourses() {
  // An empty list counts as not loaded, so after a failure the next attempt sends the request
  // again.
  if (!realCourses.empty()) co_return true;
  const auto request = New<GetRealCoursesRequest>();
  if (co_await Send(this, request, GetString("webrequest.realcourses.get"))) {
    realCourses = *request->response;
  } else {
    DebugUtils::LogError("Could not get real courses");
  }
  // A successful but empty answer is a failure too, as there would be no holes to build a course
  // from.
  co_return !realCourses.empty();
}

Routine CountryClubCreateCourseHomeCommand::EditCourse(std::optional<CCVirtualCourse> edited) {
  if (!co_await LoadRealCourses()) co_return;
  // Lives until this routine ends, so it also spans the reload and the Init() after the flow.
  const Covered below{createHomePanel};
  // The flow works on copies of the course and of the real courses, so giving up halfway leaves
  // the list untouched.
  const auto data = edited ? std::make_shared<CountryClubCreateCourseData>(*edited, realCourses)
                           : std::make_shared<CountryClubCreateCourseData>(realCourses);
  const auto flow = co_await Call(CountryClubCourseCreateCommand::CreateWithDetail(this, data, int(courses.size())));
  if (flow->resultCourse) {
    // A course with a known code replaces its old entry, and one with a new code is appended.
    const auto known = std::ranges::find(courses, flow->resultCourse->code, &CCVirtualCourse::code);
    (known == courses.end() ? courses.emplace_back() : *known) = *flow->resultCourse;
    co_await LoadCourses();
    createHomePanel->Init(courses);
  }
}
