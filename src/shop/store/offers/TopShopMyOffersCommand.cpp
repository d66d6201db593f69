/*
 * Runs the offers panel: item lists handed in at creation, and a grid of promotional billboards
 * that are commands of their own. Each billboard counts as loading until it has added its UI or
 * has ended, and when none is loading the panel is laid out and OnPanelRefresh is raised. A change
 * of promotions stops the billboards and creates them again in the same panel. Clicks and deposit
 * requests are passed on as events, while a deep link ends the command.
 */
#include "shop/store/offers/TopShopMyOffersCommand.h"

#include "account/care/SaveAccountDeepLink.h"
#include "shop/promotions/PromoManager.h"
#include "shop/promotions/PromosMenuBillboardCommand.h"
#include "shop/promotions/bundles/LevelUpBundleBillboardCommand.h"
#include "shop/promotions/bundles/PromoBundleBillboardCommand.h"
#include "shop/store/offers/TopShopMyOffersPanel.h"
#include "state/player/PlayerLogic.h"
#include "ui/OwnPanel.h"

Ref<TopShopMyOffersCommand> TopShopMyOffersCommand::Create(BaseCommand* parent, Items recommendedItems,
                                                           Items rentalItems) {
  const auto command = TypedBaseCommand::Create(parent);
  command->recommendedItems = std::move(recommendedItems);
  command->rentalItems = std::move(rentalItems);
  return command;
}

void TopShopMyOffersCommand::OnRun() {
  InitPanel();
  PromoManager::OnPromoUpdate->Add(this, &TopShopMyOffersCommand::OnPromoUpdate);
  if (const auto& player = PlayerLogic::CurrentPlayer()) {
    player->onPlayerUpdate.Add(this, &TopShopMyOffersCommand::OnPlayerUpdate);
  }
}

void TopShopMyOffersCommand::OnPlayerUpdate(Player& /*player*/) {
  // Raises the event just when isStale goes from false to true, so a burst of player updates is
  // reported once.
  if (!std::exchange(isStale, true)) OnPlayerChange.Raise();
}

void TopShopMyOffersCommand::InitPanel() {
  offersPanel = OwnPanel(this, CreateTopShopMyOffersPanelMobile());
  offersPanel->Init(recommendedItems, rentalItems);
  offersPanel->GetClickListener()->onClick.Add(this,
                                               [this] { OnItemClick.Raise(offersPanel->GetClickListener()->Pop()); });
  StartRoutine(CreateBillboards());
}

bool TopShopMyOffersCommand::IsOfferOpen() const {
  // The cast gives null for a billboard that is gone or isn't an offer, and such entries are
  // skipped.
  return std::ranges::any_of(billboards, [](const BaseCommand* billboard) {
    const auto* offer = dynamic_cast<const OfferBillboardCommand*>(billboard);
    return offer && offer->IsPanelOpen();
  });
}

// Stops the routines first, so that a CreateBillboards() still waiting can't go on and refresh the
// panel while its billboards are being removed.
void TopShopMyOffersCommand::StopBillboards() {
  StopRoutines();
  // Empties the member before destroying anything, so that nothing run by Destroy() finds the list
  // half cleared. Entries can be null, since a billboard that has ended was already destroyed by
  // its own handler.
  for (const auto& billboard : std::exchange(billboards, {})) {
    if (billboard) billboard->Destroy();
  }
  // Billboards stopped while loading would otherwise stay in the set and hold up the next
  // CreateBillboards().
  loadingBillboards.clear();
}

// Refills the panel instead of replacing it, because an open item card refers to the panel.
void TopShopMyOffersCommand::OnPromoUpdate() {
  StopBillboards();
  offersPanel->Init(recommendedItems, rentalItems);
  StartRoutine(CreateBillboards());
}

void TopShopMyOffersCommand::OnDeepLink(const DeepLinkPtr& link) {
  returnLink = link;
  // The link and the result are stored before Exit(), so that they are in place when the command
  // ends.
  result = Result::DeepLink;
  Exit();
}

// Registers a billboard and starts it. Run() comes last, because a billboard that finishes at once
// would otherwise be missed by the handlers and stay in the loading set.
template <class Billboard>
void TopShopMyOffersCommand::Show(const Ref<Billboard>& billboard) {
  const BaseCommand* key = billboard;
  billboards.push_back(billboard);
  loadingBillboards.insert(key);
  billboard->OnUIAdded.Add(this, [this, key] { loadingBillboards.erase(key); });
  billboard->onComplete.Add(this, [this](BaseCommand* ended) {
    // A billboard may end without ever adding its UI, so it has to leave the set here too.
    loadingBillboards.erase(ended);
    ended->Destroy();
  });
  billboard->Run();
}

Routine TopShopMyOffersCommand::CreateBillboards() {
  constexpr auto location = ActiveDepositPromoData::Location::Zazuraz;
  GameObject* grid = offersPanel->billboardGrid;
  if (PromoManager::GetActivePromotion(location)) {
    const auto promotion = PromosMenuBillboardCommand::Create(this, grid, location, "1_DepositPromo");
    promotion->onButtonPush = [this](const DeepLinkPtr&) { OnDepositClick.Raise(); };
    Show(promotion);
  }
  Show(LevelUpBundleBillboardCommand::Create(this, grid, "2_LevelUpBundle"));
  const auto starterBundle = PromoBundleBillboardCommand::Create(this, grid, "3_StarterBundle");
  // Attached before Show() adds the handler that destroys the billboard, because the result must
  // be read while it still exists.
  starterBundle->onComplete.Add(this, [this](BaseCommand* ended) {
    const auto outcome = static_cast<PromoBundleBillboardCommand*>(ended)->result;
    if (outcome == PromoBundleBillboardCommand::Result::ShowSavePanel) {
      OnDeepLink(std::make_shared<SaveAccountDeepLink>());
    }
  });
  Show(starterBundle);

  // With three billboards, two that have added their UI and one that ended without any are enough
  // to go on.
  co_await Until([this] { return loadingBillboards.empty(); });
  offersPanel->UpdateVisuals();
  OnPanelRefresh.Raise();
}
