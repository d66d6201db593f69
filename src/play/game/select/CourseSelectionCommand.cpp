/*
 * Shows the given courses as tiles under its own header and waits for one click. The chosen tile
 * is left in selectedCourse, to be read by the caller while this command still exists.
 */
#include "play/game/select/CourseSelectionCommand.h"

#include "menu/header/HeaderCommand.h"
#include "menu/header/HeaderEntry.h"
#include "play/game/select/CourseSelectPanel.h"
#include "ui/OwnPanel.h"

Ref<CourseSelectionCommand> CourseSelectionCommand::CreateWithFilteredList(
    BaseCommand* parent, std::vector<const CourseConfig::Course*> courses) {
  const auto command = Create(parent);
  command->filterList = std::move(courses);
  return command;
}

Routine CourseSelectionCommand::RunInternal() {
  const auto handle = HeaderCommand::TemplateAllExceptCC();
  handle->Init("CourseSelection.SelectCourse", HeaderMode::Sub, ColorLogic::ProfileHeader);
  handle->forceFullAnimation = true;
  // The header's back button lies outside the panel's listener, so it ends the command directly.
  handle->onBackButton.Add(this, &CourseSelectionCommand::Exit);
  HeaderEntry::Show(this, handle);

  const auto panel = OwnPanel(this, CreateCourseSelectPanel());
  panel->Init(nullptr, filterList);
  // The fade is started without waiting for it, so the listener below is set up while it runs.
  panel->StartRoutine(panel->FadeOn());
  const auto clicked = co_await panel->CreateClickListener()->NextOrBack();
  selectedCourse = Ref<CourseSelector>(clicked->Find<CourseSelector>());
}
