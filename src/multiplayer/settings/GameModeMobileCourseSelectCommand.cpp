#include "multiplayer/settings/GameModeMobileCourseSelectCommand.h"

#include "menu/header/HeaderCommand.h"
#include "multiplayer/settings/GameModeCourseSelectPanel.h"

Ref<GameModeMobileCourseSelectCommand> GameModeMobileCourseSelectCommand::Create(BaseCommand* parent,
                                                                                 std::shared_ptr<GameModeData> data) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gameModeData = std::move(data);
  return command;
}

Routine GameModeMobileCourseSelectCommand::RunInternal() {
  navHandle = HeaderCommand::TemplateAllExceptCC();
  navHandle->Init("CourseSelection.SelectCourse", HeaderMode::Sub, ColorLogic::ProfileHeader);
  navHandle->forceFullAnimation = true;
  navHandle->onBackButton.Add(this, &GameModeMobileCourseSelectCommand::Exit);
  HeaderCommand::Create(nullptr)->CreateHandle(navHandle);

  const auto panel = Own(CreateGameModeCourseSelectPanel());
  panel->Init(*gameModeData);
  const auto clicks = panel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  const auto* tile = clicked->FindInParents<GameModeCourseEntry>();
  if (!tile) co_return;
  // A random course is the one drawn last.
  if (tile->course) gameModeData->selectedCourse = tile->course;
  gameModeData->randomCourseSelected = tile->isRandom;
}

void GameModeMobileCourseSelectCommand::Destroyed() {
  if (HeaderCommand* header = HeaderCommand::Instance()) header->DestroyHandle(navHandle);
}
