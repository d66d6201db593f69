/*
 * Fills the pages that offer an item and keeps their amounts current. The base Init stores the
 * item and page, derives the price, and draws the item, the cost and the balance; the derived
 * pages call it first and then add their own labels. Later player updates, and edits of the pack
 * count, run only UpdateBalance, which recomputes the total from the stored price.
 */
#include "shop/catalogue/classic/checkout/PurchaseFlowPages.h"

#include "core/strings/LocalizationLogic.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/classic/checkout/PurchaseRules.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

void PurchaseFlowBasePanel::Init(std::shared_ptr<const ItemWrapper> offered, FlowPage onPage) {
  // The item is still null only on the first call, so a repeated Init doesn't subscribe twice.
  // This test must therefore come before the assignment below.
  if (!purchaseItem) PlayerLogic::CurrentPlayer()->onPlayerUpdate.Add(this, &PurchaseFlowBasePanel::UpdatePlayer);
  purchaseItem = std::move(offered);
  page = onPage;
  // Must be set before UpdateBalance, which reads it through Total() and, for balls, also to
  // validate the pack count.
  price = PurchaseRules::PriceToPay(*purchaseItem, page);
  ShowItem();
  ShowCost();
  UpdateBalance();
}

void PurchaseFlowBasePanel::Destroyed() { ImageLoader::Remove(this); }

Ref<ClickListener> PurchaseFlowBasePanel::CreateClickListener() const { return ListenTo(cancelButton, purchaseButton); }

void PurchaseFlowBasePanel::ShowItem() {
  const ItemGroupItem* option = PurchaseRules::FindChosenOption(*purchaseItem, page);
  // The option supplies colour, picture and brand, but the name comes from the main item: "Tour"
  // with a white option is shown as "Tour (white)".
  const Item& displayItem = option && option->item ? *option->item : *purchaseItem->item;
  const std::string name = purchaseItem->item->name + (displayItem.color.empty() ? "" : " (" + displayItem.color + ")");
  titleLabel->SetText(name);
  nameLabel->SetText(name);
  ImageLoader::Load(this, GearLogic::TextureUrl(displayItem), itemTexture);
  if (displayItem.brand) {
    ImageLoader::Load(this, MediaProvider::GetZazUrazLogoUrl(displayItem.brand->logoSmall), brandTexture);
  }
}

void PurchaseFlowBasePanel::ShowCost() {
  // The price of a gifted level-up isn't final until the recipient is known, so a plus sign
  // follows it.
  const bool mayCostMore = PurchaseRules::IsLevelUpGift(*purchaseItem, page);
  costLabel->SetText(ToText(PurchaseRules::RegularPrice(*purchaseItem, page), "N0") + (mayCostMore ? "+" : ""));
  const bool paysCoins = PurchaseRules::CurrencyOf(page) == ItemCurrency::Coins;
  for (const auto& icon : creditIcons) icon->SetActive(!paysCoins);
  for (const auto& icon : coinIcons) icon->SetActive(paysCoins);
}

void PurchaseFlowBasePanel::UpdateBalance() {
  const Player& player = *PlayerLogic::CurrentPlayer();
  const std::int64_t balance = PurchaseRules::CurrencyOf(page) == ItemCurrency::Coins ? player.coins : player.credits;
  creditsLabel->SetText(ToText(balance, "N0"));
  // While the quantity is invalid, Total() is 0 and the full balance is shown. With 1000 credits
  // and two packs at 300, it shows 400.
  remainingBalanceLabel->SetText(ToText(balance - Total(), "N0"));
}

// ---- Balls
void PurchaseFlowBallsPanel::Init(std::shared_ptr<const ItemWrapper> offered, FlowPage onPage) {
  // The base Init already calls the override of UpdateBalance below, so the total and the button
  // are right before the first keystroke.
  PurchaseFlowBasePanel::Init(std::move(offered), onPage);
  packsInput->onChange.Add(this, [this](TextInput*) { UpdateBalance(); });
}

std::optional<std::int32_t> PurchaseFlowBallsPanel::Quantity() const {
  return PurchaseRules::ReadPackCount(packsInput->Value(), price);
}

void PurchaseFlowBallsPanel::UpdateBalance() {
  PurchaseFlowBasePanel::UpdateBalance();
  const bool canBeBought = Quantity().has_value();
  totalCostLabel->SetText(canBeBought ? ToText(Total(), "N0") : "");
  // Invalid input blanks the total and blocks the purchase until the text can be read again.
  purchaseButton->SetEnabled(canBeBought);
}

// ---- Clubs and accessories
void PurchaseFlowClubsAccessoriesPanel::Init(std::shared_ptr<const ItemWrapper> offered, FlowPage onPage) {
  PurchaseFlowBasePanel::Init(std::move(offered), onPage);
  const bool isDiscounted = PurchaseFlowLogic::FindPriceToKeep(*purchaseItem->item).has_value();
  // The base has put the regular price into costLabel. It is struck out only if a kept price
  // exists, and the price to pay then appears beside it.
  costLabel->SetStruck(isDiscounted);
  discountedPrice->gameObject->SetActive(isDiscounted);
  discountedPrice->SetText(ToText(price, "N0"));
}

// ---- Rentals
void PurchaseFlowRentalPanel::Init(std::shared_ptr<const ItemWrapper> offered, FlowPage onPage) {
  PurchaseFlowBasePanel::Init(std::move(offered), onPage);
  // The period follows from the page alone, one day for Rental and seven for CoinRental, and is
  // worded for the player's membership status.
  rentalPeriodLabel->SetText(LocalizationLogic::ConvertRentalTimePeriod(PurchaseRules::RentalDurationOf(page),
                                                                        PlayerLogic::CurrentMembershipStatus()));
}
