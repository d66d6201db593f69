/*
 * Starts the buy command, passes its equipping event on to its own listeners, and forwards
 * suspending, resuming and input locks to it. An update of the rental items resets the buy
 * command's list.
 */
#include "shop/catalogue/classic/detail/ZazUrazDetailsCommand.h"

#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/catalogue/classic/detail/ZazUrazBuyCommand.h"

void ZazUrazDetailsCommand::OnRun() {
  ZazUrazLogic::OnRentalItemUpdate->Add(this, &ZazUrazDetailsCommand::OnRentalItemUpdate);
  zazUrazBuyCommand = ZazUrazBuyCommand::Create(this);
  // Connected before the command runs, so that no early event is missed.
  zazUrazBuyCommand->OnEquippingItem.Add(this, [this](bool isEquipping) { OnEquippingItem.Raise(isEquipping); });
  zazUrazBuyCommand->RunAndDestroy();
}

bool ZazUrazDetailsCommand::IsPurchaseFlowOpen() const {
  // Also false before OnRun has created the command.
  return zazUrazBuyCommand && zazUrazBuyCommand->IsPurchaseFlowOpen();
}

void ZazUrazDetailsCommand::OnSuspend() { SuspendMany({zazUrazBuyCommand}); }
void ZazUrazDetailsCommand::OnResume() { ResumeMany({zazUrazBuyCommand}); }
void ZazUrazDetailsCommand::SetLockInputInternal(bool isLocked) { LockWhile(isLocked, lockBelow, {zazUrazBuyCommand}); }

void ZazUrazDetailsCommand::OnRentalItemUpdate() {
  if (zazUrazBuyCommand) zazUrazBuyCommand->ResetList();
}
