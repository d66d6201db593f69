/*
 * Runs the course panel under its own header, waits for one click and copies the choice of the
 * tapped tile into the shared GameModeData. Nothing is written before the click, so the caller
 * sees either the former selection or the complete new one.
 */
#include "multiplayer/settings/GameModeMobileCourseSelectCommand.h"

#include "menu/header/HeaderEntry.h"
#include "multiplayer/settings/GameModeCourseSelectPanel.h"
#include "ui/OwnPanel.h"

Ref<GameModeMobileCourseSelectCommand> GameModeMobileCourseSelectCommand::Create(BaseCommand* parent,
                                                                                 std::shared_ptr<GameModeData> data) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gameModeData = std::move(data);
  return command;
}

Routine GameModeMobileCourseSelectCommand::RunInternal() {
  const auto handle = HeaderCommand::TemplateAllExceptCC();
  handle->Init("CourseSelection.SelectCourse", HeaderMode::Sub, ColorLogic::ProfileHeader);
  handle->forceFullAnimation = true;
  handle->onBackButton.Add(this, &GameModeMobileCourseSelectCommand::Exit);
  HeaderEntry::Show(this, handle);

  const auto panel = OwnPanel(this, CreateGameModeCourseSelectPanel());
  panel->Init(*gameModeData);
  const auto clicks = panel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  // The click arrives at a button inside the tile, so the tile is searched for among its parents.
  // A click outside the tiles, such as going back, finds none.
  const auto* tile = clicked->FindInParents<GameModeCourseEntry>();
  if (!tile) co_return;
  // The random tile's course is the last one drawn.
  if (tile->course) gameModeData->selectedCourse = tile->course;
  // Set for normal tiles too, as it has to be cleared when a fixed course replaces a random one.
  // If nothing has been drawn yet, a random tile changes this flag alone.
  gameModeData->randomCourseSelected = tile->isRandom;
}
