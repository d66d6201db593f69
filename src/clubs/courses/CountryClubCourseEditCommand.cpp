/*
 * Runs the panel for the basic data of a course and ends with Next or Back. The continue button
 * and the back key arrive through one listener, and the header's back button joins them as a fake
 * click. The input is written into the shared course only on Next, so leaving discards it.
 */
#include "clubs/courses/CountryClubCourseEditCommand.h"

#include "clubs/courses/CC_CourseEditPanel.h"
#include "menu/header/HeaderEntry.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/UnsavedWork.h"

Ref<CountryClubCourseEditCommand> CountryClubCourseEditCommand::CreateWithDetail(
    BaseCommand* parent, std::shared_ptr<CountryClubCreateCourseData> course, int numCoursesCreated) {
  const auto command = TypedBaseCommand::Create(parent);
  command->course = std::move(course);
  command->numCoursesCreated = numCoursesCreated;
  return command;
}

Routine CountryClubCourseEditCommand::RunInternal() {
  const auto editPanel = OwnPanel(this, CreateCC_CourseEditPanel());
  editPanel->Init(*course, numCoursesCreated);
  clicks = ListenTo(editPanel->continueButton);

  const auto handle = HeaderCommand::TemplateAllExceptProfile();
  handle->Init("CC.CustomCourses.CustomCourses", HeaderMode::Sub);
  handle->onBackButton.Add(this, [this] { clicks->FakeClick(ApplicationEventManager::AndroidBackKeyObject()); });
  HeaderEntry::Show(this, handle);

  // Back is the initial value, so the loop goes on when the player declines to leave, and
  // co_return hands it to the caller unchanged.
  while (result == CommandResult::Back) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    if (clicked == editPanel->continueButton->gameObject) {
      result = CommandResult::Next;
    } else if (co_await WantsToLeave()) {
      co_return;
    }
  }
  editPanel->SaveInto(*course);
}

RoutineOf<bool> CountryClubCourseEditCommand::WantsToLeave() {
  const bool isConfirmed = co_await UnsavedWork::MayBeLost(Ref<BaseCommand>(this));
  clicks->PopAll();  // ignores presses on the header's back button behind the dialog
  co_return isConfirmed;
}
