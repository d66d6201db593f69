/*
 * Runs one round of removing courses from the home panel. The panel is put into delete mode,
 * clicks on entries mark or unmark them, and the remove button ends the marking. After a
 * confirmation the marked courses are deleted one after the other, each with its own captcha and
 * request. A caller should look at deletedCodes to learn which deletions went through, as result
 * only says that this last step was reached.
 */
#include "clubs/courses/CountryClubCourseDeleteCommand.h"

#include "account/signup/GetCaptchaCommand.h"
#include "clubs/courses/CC_CourseCreateHomePanel.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/CCCourseDeleteRequest.h"
#include "net/transport/Send.h"
#include "ui/OwnPanel.h"

Ref<CountryClubCourseDeleteCommand> CountryClubCourseDeleteCommand::Create(BaseCommand* parent,
                                                                           CC_CourseCreateHomePanel* homePanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->createHomePanel = Ref<CC_CourseCreateHomePanel>(homePanel);
  return command;
}

Routine CountryClubCourseDeleteCommand::RunInternal() {
  createHomePanel->SetDeleteMode(true);
  const auto clicks = createHomePanel->CreateClickListener();
  for (;;) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    // The button that started this command from the home panel now serves to finish the marking.
    if (clicked == createHomePanel->removeCoursesButton->gameObject) break;
    CC_CourseEntry* entry = createHomePanel->EntryOf(clicked);
    if (!entry) co_return;  // the cancel button, or the back key
    ToggleSelection(entry);
  }
  if (deleteCourses.empty() || !co_await Confirm()) co_return;
  // The loop walks a copy with references of its own, so a change to deleteCourses during a wait
  // can't invalidate it.
  for (const auto& entry : std::vector(deleteCourses)) co_await DeleteCourse(entry);
  result = CommandResult::CoursesDeleted;
}
void CountryClubCourseDeleteCommand::Destroyed() {
  // Doing this here and not at the end of RunInternal() covers its early returns too.
  if (createHomePanel) createHomePanel->SetDeleteMode(false);
}

void CountryClubCourseDeleteCommand::ToggleSelection(CC_CourseEntry* entry) {
  // std::erase returns how many elements it removed: 1 for a marked entry, which is thereby
  // unmarked, and 0 for an unmarked one, which is then appended. So an entry can't be in the list
  // twice.
  const bool wasSelected = std::erase(deleteCourses, entry) > 0;
  if (!wasSelected) deleteCourses.emplace_back(entry);
  entry->SetSelected(!wasSelected);
}

RoutineOf<bool> CountryClubCourseDeleteCommand::Confirm() {
  const auto panel = OwnPanel(this, CreateCC_CourseDeleteConfirmPanel());
  panel->Init(int(deleteCourses.size()));
  const auto clicked = co_await ListenTo(panel->cancel, panel->confirm, panel->close)->NextOrBack();
  // Cancel, close and the back key all count as a no.
  const bool isConfirmed = clicked == panel->confirm->gameObject;
  panel->Destroy();
  co_return isConfirmed;
}

// If a course can't be deleted, the others still are.
Routine CountryClubCourseDeleteCommand::DeleteCourse(Ref<CC_CourseEntry> entry) {
  const std::string code = entry->course.code;
  const auto captcha = co_await Call(GetCaptchaCommand::Create(this, code, "webrequest.countryclubcourses.getvirtual"));
  if (!captcha->answer) co_return;
  const auto request = New<CCCourseDeleteRequest>(code, *captcha->answer);
  if (!co_await Send(this, request, StringTable::GetString("webrequest.countryclubcourses.getvirtual"))) co_return;
  // Reached only after a successful request, so a skipped captcha or a failed request leaves both
  // the code list and the panel's entry as they were.
  deletedCodes.push_back(code);
  createHomePanel->DeleteEntry(entry);
}
