#include "clubs/passes/CCBuyPassesCommand.h"

#include "clubs/CountryClubData.h"
#include "clubs/passes/CCBuyPassesPanel.h"
#include "clubs/passes/ClubPurchase.h"
#include "core/strings/StringTable.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "shop/catalogue/purchase/FeaturePurchase.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmDialogCommand.h"
#include "ui/dialogs/ConfirmPanel.h"

using StringTable::GetString;

Ref<CCBuyPassesCommand> CCBuyPassesCommand::Create(BaseCommand* parent, std::shared_ptr<const CountryClubData> club,
                                                   const std::string& purchaseSource) {
  const auto command = TypedBaseCommand::Create(parent);
  command->club = std::move(club);
  command->purchaseSource = purchaseSource;
  return command;
}

Routine CCBuyPassesCommand::RunInternal() {
  const auto receivers = co_await CountPassReceivers(Ref<BaseCommand>(this), club);
  if (!receivers) co_return;
  if (*receivers < 1) {
    co_await Call(ConfirmDialogCommand::CreateWithSingleButton(
        this, GetString("gift.notsent"),
        StringTable::GetFormattedString("gift.noactiveplayers", ToText(hoursOfPassReceivers)),
        GetString("continueTxt")));
    co_return;
  }
  const auto panel = OwnPanel(this, CreateCCBuyPassesPanel());
  panel->Init(*receivers);
  const auto clicked = co_await panel->CreateClickListener()->NextOrBack();
  if (clicked != panel->purchaseButton->gameObject) co_return;
  panel->Hide(true);
  co_await Buy(panel->SelectedPasses(), panel->TotalCost());
}

Routine CCBuyPassesCommand::Buy(int passes, int totalCost) {
  const std::string groupKey = ToText(passes) + (passes == 1 ? " pass" : " passes");
  if (!co_await BuyForClub(Ref<BaseCommand>(this), PassesForClub(groupKey, totalCost))) co_return;
  EventLogic::LogEvent("CountryClubUI", purchaseSource, "GiftClubPasses", ToText(passes));
  co_await ConfirmPanel::RunConfirmPanel(OwnPanel(this, CreateCCBuyPassesConfirmationPanel()));
}
