/*
 * Runs the dialog that sells the Appearance set for credits. RunInternal takes the price from the
 * gear settings, shows the panel and waits for clicks; the unlock button leads to Purchase if the
 * balance covers the price, and to OfferCredits if not. The command ends after one purchase
 * attempt, and the result stays Back unless that attempt succeeds.
 */
#include "avatar/wardrobe/ApparelUnlockCommand.h"

#include "account/care/SaveAccountPromptCommand.h"
#include "avatar/wardrobe/ApparelUnlockAppearancePanel.h"
#include "core/strings/StringTable.h"
#include "net/api/equipment/PurchaseApparelAppearanceRequest.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/catalogue/purchase/Spending.h"
#include "shop/gear/GearConfig.h"
#include "state/player/PlayerLogic.h"
#include "ui/Covered.h"

PANEL(CreateApparelUnlockAppearancePanel, ApparelUnlockAppearancePanel, "ApparelUnlockAppearancePanel", BaseWidth)

Routine ApparelUnlockCommand::RunInternal() {
  const std::int32_t price = GearConfigRepository::Config().sponsorshipSettings.apparelAppearanceCredits;
  SaveAccountPromptCommand::OnSaveAccountDisplay->Add(this, &ApparelUnlockCommand::OnSavePrompt);
  unlockPanel = Own(CreateApparelUnlockAppearancePanel());
  unlockPanel->Init(price);
  const auto clicks = unlockPanel->CreateClickListener();
  // Anything but the unlock button ends the loop. After OfferCredits the balance is tested again
  // on the next click, so buying credits doesn't unlock the set by itself.
  while (co_await clicks->NextOrBack() == unlockPanel->unlockButton->gameObject) {
    if (PlayerLogic::HasEnoughCredits(price)) co_return co_await Purchase(price);
    co_await OfferCredits();
  }
}

Routine ApparelUnlockCommand::Purchase(std::int32_t price) {
  const auto request = New<PurchaseApparelAppearanceRequest>();
  if (!co_await Spending::Pay(Ref<BaseCommand>(this), request, {.amount = price},
                              {.message = StringTable::GetString("webrequest.upgradeGear")})) {
    co_return;
  }
  // Reached only after a successful payment, so a failed one leaves the player state and the
  // result as they were.
  PlayerLogic::HandleApparelAppearancePurchase(*request->response);
  result = CommandResult::Unlocked;
}

Routine ApparelUnlockCommand::OfferCredits() {
  const Covered below{unlockPanel};
  co_await Call(PurchaseFlowCommand::CreateForShortBalance(this, InAppSubPanel::Credits));
}

void ApparelUnlockCommand::OnSavePrompt(bool isShown) { unlockPanel->Hide(isShown); }
