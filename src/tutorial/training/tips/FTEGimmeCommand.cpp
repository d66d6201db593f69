/*
 * Turns the keys off and lays a cover with a message at the offered gimme, until EndFte ends the
 * hold on the keys and saves the checkpoint.
 */
#include "tutorial/training/tips/FTEGimmeCommand.h"

#include "core/commands/HoldWhile.h"
#include "core/events/KeysOff.h"
#include "core/strings/StringTable.h"
#include "play/shot/offers/GimmePanel.h"
#include "tutorial/covers/FTECoverPanel.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"

Ref<FTEGimmeCommand> FTEGimmeCommand::Create(BaseCommand* parent, GimmePanel* offer) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gimmePanel = offer;
  return command;
}

Routine FTEGimmeCommand::PointAtOffer() {
  BeginHold(this, keysOff, KeysOff());
  const auto cover = Own(CreateFTECoverPanel());
  // The weak gimmePanel can become null during this wait, so it is tested after the wait and not
  // before it.
  co_await EndOfFrame();
  if (!gimmePanel) co_return;
  cover->Init({.referenceObject = gimmePanel->gimmeReference,
               .bubblePrefab = FTECoverPanel::BubblePrefab::BottomCenter,
               .fteMessage = StringTable::GetExpandedString("fte.modular.gimme")});
}

void FTEGimmeCommand::EndFte() {
  EndHold(keysOff);
  SetFteCheckpointCommand::CreateForModular(nullptr, FTELogic::Module::Gimme)->Run();
}
