#include "tutorial/training/tips/FTEGimmeCommand.h"

#include "core/events/ApplicationEventManager.h"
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
  ApplicationEventManager::OmitKeyPresses();
  hasMutedKeys = true;
  const auto cover = Own(CreateFTECoverPanel());
  co_await EndOfFrame();
  if (!gimmePanel) co_return;
  cover->Init({.referenceObject = gimmePanel->gimmeReference,
               .bubblePrefab = FTECoverPanel::BubblePrefab::BottomCenter,
               .fteMessage = StringTable::GetExpandedString("fte.modular.gimme")});
}

void FTEGimmeCommand::EndFte() {
  AllowKeys();
  SetFteCheckpointCommand::CreateForModular(nullptr, FTELogic::Module::Gimme, "celebrating your gimme")->Run();
}

// The putt may be played instead, and the keys are needed for it.
void FTEGimmeCommand::AllowKeys() {
  if (std::exchange(hasMutedKeys, false)) ApplicationEventManager::AllowKeyPresses();
}
void FTEGimmeCommand::Destroyed() { AllowKeys(); }
