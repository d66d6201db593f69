/*
 * Serves both the entry fee and the purse dialog, which differ in their templates. Presets write
 * their names into the input, so OnInput checks them like typed numbers.
 */
#include "clubs/tournaments/purse/CreditAmountPanel.h"

#include "clubs/CCLogic.h"

PANEL(CreateCCTournamentsCustomEntryFeePanel, CreditAmountPanel, "CountryClubs/CCTournamentsCustomEntryFeePanel",
      BaseWidth)
PANEL(CreateCCTournamentsPurseCustomAmountPanel, CreditAmountPanel, "CountryClubs/CCTournamentsPurseCustomAmountPanel",
      BaseWidth)

void CreditAmountPanel::Created() {
  continueButton->SetEnabled(false);
  input->onChange.Add(this, [this](TextInput*) { OnInput(); });
  for (Toggle* preset : presetToggles) {
    preset->onChange.Add(this, [this](Toggle* changed) {
      if (changed->Value()) input->SetValue(changed->gameObject->name);
    });
  }
}

void CreditAmountPanel::OnInput() {
  amount = CCLogic::CustomPurse(input->Value());
  for (Toggle* preset : presetToggles) {  // deselects presets that don't match the input
    if (preset->gameObject->name != input->Value()) preset->Set(false, Toggle::Notify::No);
  }
  // With limits 5 and 100 and multiples of 5, 25 passes and 27 fails. multipleOf must not be 0,
  // since it divides.
  continueButton->SetEnabled(amount >= *least && amount <= *most && amount % *multipleOf == 0);
}
