/*
 * Walks one cover through three steps: the level-up panel's reference sprite, a message to wait,
 * and the continue button. Each step calls Init on the same cover with new data. OnRun creates
 * that cover, so the command must run before ShowWait or ShowContinue is called.
 */
#include "tutorial/tours/FTELevelUpRentalCommand.h"

#include "core/events/KeysOff.h"
#include "core/strings/StringTable.h"
#include "progression/levels/LevelUpPanel.h"
#include "tutorial/covers/FTECoverPanel.h"
#include "tutorial/state/FteEventLogic.h"
#include "ui/OwnPanel.h"

using enum FTECoverPanel::BubblePrefab;

Ref<FTELevelUpRentalCommand> FTELevelUpRentalCommand::Create(BaseCommand* parent, LevelUpPanel* levelUpPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->levelUpPanel = levelUpPanel;
  return command;
}

void FTELevelUpRentalCommand::OnRun() {
  StartRoutine(Hold(KeysOff()));
  coverPanel = OwnPanel(this, CreateFTECoverPanel());
  FteEventLogic::LogLevelUpStart();
  coverPanel->Init({.referenceObject = levelUpPanel->FteReferenceSprite(),
                    .bubblePrefab = TopLeft,
                    .fteMessage = StringTable::GetExpandedString("fte.mandatory.levelup")});
}
void FTELevelUpRentalCommand::ShowWait() {
  FteEventLogic::LogClubRental();
  // There is no reference object in this step, because the player has nothing to press until
  // ShowContinue.
  coverPanel->Init({.fteMessage = StringTable::GetExpandedString("Generic.PleaseWait")});
}
void FTELevelUpRentalCommand::ShowContinue() {
  coverPanel->Init({.referenceObject = levelUpPanel->FteContinueButtonReferenceSprite(), .bubblePrefab = BottomRight});
}
