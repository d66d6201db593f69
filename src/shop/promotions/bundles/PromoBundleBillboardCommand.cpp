/*
 * Offers the three starter bundles while one of the new player's time slots is running.
 * RunInternal checks the slot, builds the card if there is one, then the panel, and starts one
 * loading routine per tier beside the countdown. Each routine fetches prices, fills its column of
 * the panel and passes the discount to the card. The tier number is the shared index into offers,
 * panel columns and card pictures, so the offers' order by price decides their places.
 */
#include "shop/promotions/bundles/PromoBundleBillboardCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "menu/title/BackDropCommand.h"
#include "net/api/catalogue/GetItemGroupItemRequest.h"
#include "net/api/catalogue/GetMultiItemRequest.h"
#include "net/transport/RequestHandler.h"
#include "services/EventLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/promotions/bundles/PromoBundleHomeBillboardEntry.h"
#include "shop/promotions/bundles/PromoBundleLogic.h"
#include "shop/promotions/bundles/PromoBundlePurchasePanel.h"
#include "state/devices/SwingDeviceManager.h"

static constexpr std::size_t starterTiers = 3;  // bronze, silver and gold

Ref<PromoBundleBillboardCommand> PromoBundleBillboardCommand::Create(BaseCommand* parent, GameObject* anchor,
                                                                     const std::string& gameObjectName) {
  return Make<PromoBundleBillboardCommand>(parent, anchor, gameObjectName);
}

// Null means that nothing is to be shown: no configuration, bundles switched off, switched off for
// device mode, or no slot open now.
static const MobileConfig::TimeSlot* FindRunningNewUserPromo() {
  const MobileConfig::PromoBundles* configured = PromoBundleLogic::PromoBundles();
  const bool isOffForDevice =
      SwingDeviceManager::IsDeviceMode() && MobileConfigRepository::Vars().skyTrak.disablePromoBundle;
  return configured && configured->enabled && !isOffForDevice ? PromoBundleLogic::ActiveBundleTimeSlot() : nullptr;
}

Routine PromoBundleBillboardCommand::RunInternal() {
  const std::vector<BundlePromo> offers = PromoBundleLogic::StarterOffers();
  const MobileConfig::TimeSlot* slot = FindRunningNewUserPromo();
  // With fewer than three offers a tier would stay empty, so none is shown. Further offers beyond
  // the third are ignored.
  if (!slot || offers.size() < starterTiers) co_return;
  // The end is worked out before the first wait, so the pointer into the configuration isn't
  // needed afterwards.
  const DateTime utcEndPromo = PromoBundleLogic::PromoBundleEndTime(*slot);

  if (mode == Mode::Menu) {
    card = promoBundleHomeBillboardEntry = Ref<PromoBundleHomeBillboardEntry>(
        PartOf<PromoBundleHomeBillboardEntry>(AddCard("TopHomeBillboardPromoBundle")));
    promoBundleHomeBillboardEntry->Init(offers);
  }
  // Raised in both modes, and after the card's Init so that listeners find it filled.
  OnUIAdded.Raise();
  promoBundlePurchasePanel = CreatePromoBundlePurchasePanel();
  AddPanel(promoBundlePurchasePanel);
  for (std::size_t tier = 0; tier < starterTiers; ++tier) StartRoutine(LoadBundleData(tier, offers[tier]));
  StartTimer(utcEndPromo);
  // The base class allows fade-ins again in Destroyed.
  if (BackDropCommand* backdrop = BackDropCommand::Instance()) backdrop->DisableFadeIns();

  if (mode == Mode::Menu) {
    // Doesn't return by itself: in the menu the offer stays until its time is over, while on
    // course select closing the panel ends the command.
    co_await RunCardLoop();
  } else {
    EventLogic::LogEvent("ViewPurchaseBundlesPage", "Credits", "InAppPurchases", "CourseSelect");
    co_await RunPanel();
  }
}

void PromoBundleBillboardCommand::OnCardClicked() {
  EventLogic::LogEvent("ViewPurchaseBundlesPage", "Credits", "InAppPurchases", "Menu");
}

// The catalogue lists a ball with the price of its group, but the pack in the bundle has its own price.
static Routine TakePackPrice(std::shared_ptr<Item> ball) {
  const auto request = New<GetItemGroupItemRequest>(ball->gameObjectId, false);
  co_await RequestHandler::Execute(request);
  if (request->response) {
    // The item is shared with the caller's list, so UpdatePrices sees the new price. If the
    // request fails, the group's price stays.
    ball->price = request->response->price;
  } else {
    DebugUtils::LogError("GetItemGroupItemRequest Response for id " + ball->gameObjectId + "  is null");
  }
}

// The offer is taken by value, so the routine keeps its own copy across the waits.
Routine PromoBundleBillboardCommand::LoadBundleData(std::size_t tier, BundlePromo offer) {
  const Ref<PromoBundleItem> tierItem = promoBundlePurchasePanel->tiers.at(tier);
  tierItem->Init(offer);
  const auto request = New<GetMultiItemRequest>();
  for (const std::string& id : offer.GrantedItemIds()) {
    // Ids without an equipment definition are left out of the request. If none remain, the bundle
    // is priced by its credits alone.
    if (EquipmentDefRepository::Find(id)) request->gameItemIds.push_back(id);
  }
  std::vector<std::shared_ptr<Item>> items;
  if (!request->gameItemIds.empty()) {
    co_await RequestHandler::Execute(request);
    // Without an answer the loading sign goes away, and the discount stays hidden on panel and
    // card.
    if (!request->response) co_return tierItem->EndLoading();
    items = request->response->items;
  }
  for (const auto& item : items) {
    // Pack prices must be in place before UpdatePrices adds up the worth.
    if (item->itemType == ItemType::Ball) co_await TakePackPrice(item);
  }
  const std::string discount = tierItem->UpdatePrices(items);
  if (promoBundleHomeBillboardEntry) promoBundleHomeBillboardEntry->ShowDiscount(tier, discount);
}
