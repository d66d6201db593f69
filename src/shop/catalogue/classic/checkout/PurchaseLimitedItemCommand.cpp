/*
 * Runs the sale of a single item as one coroutine: it opens the page, waits for clicks, and sends
 * an order when the player can pay. The loop ends with a successful order or with the cancel
 * button, and result tells the two apart.
 */
#include "shop/catalogue/classic/checkout/PurchaseLimitedItemCommand.h"

#include "net/api/equipment/PurchaseShopGearRequest.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/catalogue/classic/checkout/PurchaseFlowPagesPanel.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"
#include "shop/gear/GearLogic.h"
#include "shop/store/checkout/CheckoutSteps.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

Routine PurchaseLimitedItemCommand::RunInternal() {
  using PurchaseFlowLogic::FlowPage;
  // Keeps its own handle, so the order concerns the item shown even if the catalogue's selection
  // changes during a wait.
  const auto wanted = *ZazUrazLogic::purchaseItem;
  const auto panel = Own(CreatePurchaseFlowPanel());
  const auto pages = PurchaseFlowPagesPanel::OpenIn(panel, FlowPage::Purchase);
  const Ref<PurchaseFlowBasePanel> page(pages->FindPage(FlowPage::Purchase));
  page->Init(wanted, FlowPage::Purchase);

  const auto clicks = page->CreateClickListener();
  while (result == Result::None) {
    clicks->PopAll();  // drops extra clicks, which would buy again
    co_await clicks;
    const auto clicked = clicks->Pop();
    if (clicked == page->cancelButton->gameObject) co_return;
    // Credits are checked at each click, so a player who gains credits meanwhile can simply click
    // again.
    if (clicked != page->purchaseButton->gameObject || !PlayerLogic::HasEnoughCredits(wanted->item->price)) continue;

    const auto request = New<PurchaseShopGearRequest>();
    request->gearCode = wanted->item->pathName;
    // A failed order leaves result at None, so the page stays open for another try.
    if (co_await CheckoutSteps::SendOrder(Ref<BaseCommand>(this), request, "webrequest.purchaseShopGear",
                                          wanted->item->name)) {
      result = Result::Updated;
      GearLogic::HandleShopGearPurchase(*request->response);
    }
  }
}
