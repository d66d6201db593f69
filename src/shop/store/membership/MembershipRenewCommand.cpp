/*
 * Runs the renewal dialog and turns the clicked button into a result. The dialog opens at once,
 * while a second routine asks the server for a discount and fills in the action text when the
 * answer arrives.
 */
#include "shop/store/membership/MembershipRenewCommand.h"

#include "net/api/catalogue/GetItemRequest.h"
#include "net/transport/Send.h"
#include "shop/catalogue/Discount.h"
#include "shop/catalogue/Item.h"
#include "shop/store/membership/MembershipRenewPanel.h"
#include "ui/ClickListener.h"

Ref<MembershipRenewCommand> MembershipRenewCommand::Create(BaseCommand* parent, const PowerUpItem& membership) {
  const auto command = TypedBaseCommand::Create(parent);
  command->premierMembershipItem = membership;
  return command;
}

Routine MembershipRenewCommand::RunInternal() {
  dialogPanel = Own(CreateMembershipRenewPanel());
  dialogPanel->Init(premierMembershipItem);
  // Not awaited: the player can already click while the request is running.
  StartRoutine(FindDiscount());
  const auto clicks = dialogPanel->CreateClickListener();
  // Closing the dialog or going back matches neither branch, so result stays None.
  const auto clicked = co_await clicks->NextOrBack();
  if (clicked == dialogPanel->renewButton->gameObject || clicked == dialogPanel->buyNowButton->gameObject) {
    result = ResultType::Buy;
  } else if (clicked == dialogPanel->upgradeButton->gameObject) {
    result = ResultType::UpgradeToPremier;
  }
}

// Runs while the dialog is already open.
Routine MembershipRenewCommand::FindDiscount() {
  const auto request = New<GetItemRequest>(premierMembershipItem.id);
  std::optional<std::int32_t> percent;
  if (co_await Send(this, request, {.showProgress = false, .showFailureMessage = false}) && request->response->item) {
    const auto& discount = request->response->item->discount;
    if (discount && discount->discountType == Discount::DiscountType::PercentageRate) percent = discount->amount;
  }
  // Also reached when the request fails or finds no percentage discount; without this call the
  // spinner would keep turning.
  dialogPanel->InitAction(percent);
}
