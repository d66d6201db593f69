/*
 * Runs the section where codes are redeemed: it waits for the confirm button, sends the code,
 * shows the rewards or the reason for a refusal, and waits for the next code. The loop has no end
 * of its own and lasts until the menu exits the command.
 */
#include "shop/promotions/bonus/EnterPromoCodeCommand.h"

#include "core/strings/ZuzuStrings.h"
#include "net/api/inventory/RedeemCodeRequest.h"
#include "net/transport/Send.h"
#include "net/transport/Unanswered.h"
#include "shop/equipment/EquipmentSavedPanel.h"
#include "shop/gear/packs/MultiPackOpeningCommand.h"
#include "shop/promotions/bonus/BonusMenuPanel.h"
#include "shop/promotions/bonus/RewardDelivery.h"
#include "ui/ClickListener.h"
#include "ui/dialogs/ConfirmPanel.h"
#include "ui/dialogs/EnterCodePanel.h"

Routine EnterPromoCodeCommand::RunInternal() {
  const auto view = Own(bonusMenuPanel->CreateEnterCodeEntry());
  view->Init();
  bonusMenuPanel->SetHeaderLabels();
  const auto clicks = view->CreateClickListener();
  for (;;) {
    co_await clicks;
    if (clicks->Pop() != view->confirmButton->gameObject) continue;
    view->ReleaseKeyboard();
    // Lives until the end of this pass, so the menu stays locked while the code is sent and its
    // rewards are shown.
    const BonusMenuPanel::Busy busy(bonusMenuPanel);
    co_await Redeem(view->Code());
    // Drops clicks made in the meantime; a second press on confirm would otherwise send the code
    // again.
    clicks->PopAll();
  }
}

Routine EnterPromoCodeCommand::Redeem(std::string code) {
  const auto request = New<RedeemCodeRequest>(code);
  if (!co_await Send(this, request,
                     {.message = StringTable::GetExpandedString("webrequest.checkpromocode"),
                      .shouldShowFailure = std::not_fn(IsRefused)})) {
    // Send is told not to show refusals, so they are shown here with the store's own message. It
    // can still show other failures itself.
    if (IsRefused(*request)) co_await Call(PromoCodeErrorCommand::Create(this, *request));
    co_return;
  }

  while (IsSuspended()) co_await NextFrame();
  const auto opening = Own(MultiPackOpeningCommand::Create(nullptr));
  // A request can succeed without a response; the opening then stays empty.
  if (request->response) RewardDelivery::AddAttachments(*opening, request->response->attachments);
  co_await Call(opening);
  // With no card shown, for instance when there are no attachments, this panel is the only sign
  // that the code has worked.
  if (!opening->hasShownAnything) EquipmentSavedPanel::ShowOnce(EquipmentSavedPanel::SaveType::CodeRedeemed);
  co_await RewardDelivery::ReloadProfile(Ref<BaseCommand>(this));
}

Ref<PromoCodeErrorCommand> PromoCodeErrorCommand::Create(BaseCommand* parent, const RedeemCodeRequest& request) {
  const auto command = TypedBaseCommand::Create(parent);
  // Copied, so the command does not need the request while its panel is open.
  command->message = request.apiErrorMessage;
  return command;
}

Routine PromoCodeErrorCommand::RunInternal() {
  const auto panel = Own(CreateCodeErrorPanel());
  panel->SetLabels(ZuzuStrings::oops(), message, ZuzuStrings::panelCloseButtonText(), "");
  co_await panel->CreateClickListener()->NextOrBack();
}
