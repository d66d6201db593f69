/*
 * Shows the panel that explains the equipment mode and waits for its button. A first visit then
 * sets the Equipment checkpoint.
 */
#include "tutorial/tours/TopEquipmentFTECommand.h"

#include "tutorial/state/SetFteCheckpointCommand.h"
#include "tutorial/tours/TopEquipmentFTEPanel.h"
#include "ui/OwnPanel.h"

Ref<TopEquipmentFTECommand> TopEquipmentFTECommand::Create(BaseCommand* parent, RequestedMode mode) {
  const auto command = TypedBaseCommand::Create(parent);
  command->mode = mode;
  return command;
}

Routine TopEquipmentFTECommand::RunInternal() {
  using enum RequestedMode;
  // The two ChangeTo modes show the same panel with other texts, and end without a checkpoint.
  const bool isFirstVisit = mode == FTENormal || mode == FTEAdvanced;
  const auto panel = OwnPanel(this, CreateTopEquipmentFTEPanel());
  panel->Init(mode == FTEAdvanced || mode == ChangeToAdvanced, isFirstVisit);
  co_await panel->CreateClickListener();
  if (!isFirstVisit) co_return;
  SetFteCheckpointCommand::CreateForModular(nullptr, FTELogic::Module::Equipment)->RunAndDestroy();
}
