#include "shop/gear/sponsors/SponsorPreferences.h"

#include "core/strings/StringTable.h"
#include "net/api/players/SetPlayerPreferences.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"

Ref<BaseCommand> SponsorPreferences::CreateSaveCommand(BaseCommand* parent) {
  const auto request = New<SetPlayerPreferences>();
  request->autoActivateSponsorship = PlayerLogic::CurrentPlayer()->autoActivateSponsorship;
  request->autoAllowSponsorshipFund = PlayerLogic::CurrentPlayer()->autoAllowSponsorshipFund;
  return ExecuteRequestCommand::Create(parent, request, StringTable::GetString("webrequest.saveoptions"));
}

void SponsorPreferences::Created() {
  if (PlayerLogic::CurrentPlayer()) ShowOption();
  autoActivateToggle->onChange.Add(this, &SponsorPreferences::OnToggleChange);
  purchaseToggle->onChange.Add(this, &SponsorPreferences::OnToggleChange);
}

void SponsorPreferences::OnToggleChange(Toggle* changed) {
  using enum OptionsLogic::AutoActivateOption;
  const bool activates = autoActivateToggle->Value() || (changed == purchaseToggle && purchaseToggle->Value());
  OptionsLogic::SetSponsorActivateOption(!activates ? None : purchaseToggle->Value() ? PurchaseUse : UseOnly);
  ShowOption();
}

void SponsorPreferences::ShowOption() {
  const auto option = OptionsLogic::SponsorActivateOption();
  autoActivateToggle->Set(option != OptionsLogic::AutoActivateOption::None, Toggle::Notify::No);
  purchaseToggle->Set(option == OptionsLogic::AutoActivateOption::PurchaseUse, Toggle::Notify::No);
}
