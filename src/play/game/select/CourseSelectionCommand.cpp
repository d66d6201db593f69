#include "play/game/select/CourseSelectionCommand.h"

#include "menu/header/HeaderCommand.h"
#include "play/game/select/CourseSelectPanel.h"

Ref<CourseSelectionCommand> CourseSelectionCommand::CreateWithFilteredList(
    BaseCommand* parent, std::vector<const CourseConfig::Course*> courses) {
  const auto command = Create(parent);
  command->filterList = std::move(courses);
  return command;
}

Routine CourseSelectionCommand::RunInternal() {
  navHandle = HeaderCommand::TemplateAllExceptCC();
  navHandle->Init("CourseSelection.SelectCourse", HeaderMode::Sub, ColorLogic::ProfileHeader);
  navHandle->forceFullAnimation = true;
  navHandle->onBackButton.Add(this, &CourseSelectionCommand::Exit);
  HeaderCommand::Create(nullptr)->CreateHandle(navHandle);

  const auto panel = Own(CreateCourseSelectPanel());
  panel->Init(nullptr, filterList);
  panel->StartRoutine(panel->FadeOn());
  const auto clicked = co_await panel->CreateClickListener()->NextOrBack();
  selectedCourse = Ref<CourseSelector>(clicked->Find<CourseSelector>());
}

void CourseSelectionCommand::Destroyed() {
  if (HeaderCommand* header = HeaderCommand::Instance()) header->DestroyHandle(navHandle);
}
