/*
 * Turns two toggles into one option and back. After each change both are set again from the stored
 * option.
 */
#include "options/selectors/AutoActivateSwitches.h"

#include "state/player/PlayerLogic.h"

void AutoActivateSwitches::Created() {
  if (PlayerLogic::CurrentPlayer()) ShowOption();
  autoActivateToggle->onChange.Add(this, &AutoActivateSwitches::OnToggleChange);
  purchaseToggle->onChange.Add(this, &AutoActivateSwitches::OnToggleChange);
}

void AutoActivateSwitches::OnToggleChange(Toggle* changed) {
  // Switching purchase on switches activation on, too; switching activation off clears both.
  const bool activates = autoActivateToggle->Value() || (changed == purchaseToggle && purchaseToggle->Value());
  Choose(!activates ? Option::None : purchaseToggle->Value() ? Option::PurchaseUse : Option::UseOnly);
  ShowOption();
}

void AutoActivateSwitches::ShowOption() {
  // Without `Notify::No` these calls would lead back into `OnToggleChange`.
  autoActivateToggle->Set(Chosen() != Option::None, Toggle::Notify::No);
  purchaseToggle->Set(Chosen() == Option::PurchaseUse, Toggle::Notify::No);
}
