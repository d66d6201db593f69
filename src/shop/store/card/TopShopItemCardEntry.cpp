#include "shop/store/card/TopShopItemCardEntry.h"

#include "avatar/wardrobe/entries/ApparelAttributesEntry.h"
#include "core/strings/StringTable.h"
#include "data/images/AtlasLogic.h"
#include "services/ErrorTrackingManager.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/card/AccessoriesAttributeEntry.h"
#include "shop/store/card/BallAttributesEntry.h"
#include "shop/store/card/ClubAttributesEntry.h"
#include "shop/store/card/DestroyEntries.h"
#include "shop/store/card/ItemTexts.h"
#include "shop/store/checkout/choices/OptionEntries.h"
#include "shop/store/checkout/choices/TopShopCheckoutGiftEntry.h"
#include "shop/store/checkout/choices/TopShopClubLoftEntry.h"
#include "shop/store/tiles/TopShopItemStatusEntry.h"
#include "state/player/PlayerLogic.h"
#include "ui/look/ColorLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

void TopShopItemCardEntry::RefreshDetails(const std::shared_ptr<TopShopData>& data) {
  shopData = data;
  RefreshItem();
  SetState(State::Details);
}

void TopShopItemCardEntry::RefreshItem() {
  currentItem = shopData->CurrentPurchaseItem();
  CreateDetails();
  InitItemDetails();
}

void TopShopItemCardEntry::InitWithoutDetails(const std::shared_ptr<TopShopData>& data) {
  shopData = data;
  currentItem = shopData->selectedItem;
  InitItemDetails();
}

void TopShopItemCardEntry::InitItemDetails() {
  SetNameAndLevel(*currentItem);
  SetStatusBanner();
  SetPrice();
  coreEntry->InitItem(currentItem);
}

void TopShopItemCardEntry::RefreshLimitedItem() {
  currentItem = shopData->selectedItem;
  SetPrice();
  getItemButton->SetEnabled(!currentItem->IsSoldOut());
}

template <class T>
T& TopShopItemCardEntry::ReplaceDetails() {
  const auto entry = Instantiate<T>(T::templateName, itemAttributesLocator);
  detailEntry = entry;
  return *entry;
}

void TopShopItemCardEntry::CreateDetails() {
  const auto item = shopData->selectedItem;
  const std::string info = ItemInfoOverlayEntry::storeTemplate;
  ErrorTrackingManager::LeaveBreadcrumb("TopShopItemCardEntry -> CreateDetails --->  SelectedItem " + item->name);
  DestroyEntry(detailEntry);
  switch (item->itemType) {
    case ItemType::Bundle:
    case ItemType::Club: return ReplaceDetails<ClubAttributesEntry>().Init(shopData, info);
    case ItemType::Ball: return ReplaceDetails<BallAttributesEntry>().Init(shopData, item, info);
    case ItemType::Snack: return ReplaceDetails<AccessoriesAttributeEntry>().Init(shopData, item, info);
    case ItemType::Gear: return ReplaceDetails<ApparelAttributesEntry>().Init(shopData, info);
    default: return;
  }
}

void TopShopItemCardEntry::SetNameAndLevel(const Item& item) {
  itemName->SetText(ItemTexts::Name(item));
  itemLevel->SetText(ItemTexts::Level(item) + "+");
  levelSection->SetActive(item.minimumLevel > 0);
}

void TopShopItemCardEntry::SetStatusBanner() {
  if (!TopShopLogic::ItemHasBannerStatus(*currentItem)) return DestroyEntry(statusEntry);
  if (!statusEntry) statusEntry = Instantiate<TopShopItemStatusEntry>("TopShop/StatusBanner", statusBannerLocator);
  statusEntry->Init(*currentItem);
}

void TopShopItemCardEntry::SetState(State to) {
  struct Texts {
    const char *action, *legal;
  };
  static constexpr Texts textsOfState[] = {{"Generic.Purchase", nullptr},
                                           {"Generic.Purchase", "PurchaseFlowPanel.LegalPurchase"},
                                           {"MPScorecard.Gift", "PurchaseFlowPanel.LegalPurchase"},
                                           {"Generic.Rent", "PurchaseFlowPanel.LegalTrials"},
                                           {"ViewOnly", nullptr}};
  state = to;
  currentQuantity = 1;
  const Texts& texts = textsOfState[int(state)];
  action->SetText(StringTable::GetExpandedString(texts.action));
  priceAction->SetText(currentItem->IsCoinItem() ? StringTable::GetExpandedString("Generic.Rent") : action->Text());
  legalText->gameObject->SetActive(texts.legal != nullptr);
  if (texts.legal) legalText->SetText(StringTable::GetExpandedString(texts.legal));

  for (DynamicColorTween* tween : allColorTweens) {
    tween->SetTweenGroup(colorTweenGroup);
    tween->ChangeColor(ColorOfState());
  }
  calloutSection->SetActive(IsCheckout());
  if (IsCheckout()) PlayTweenHelper::PlayTweenGroup(playTween, actionHeaderTweenGroup, /*resetOnPlay=*/true);
  if (!IsCheckout()) coreEntry->HideGender();
  itemAttributesLocator->SetActive(!IsCheckout());
  giftingLocator->SetActive(false);
  SetButtons();
  SetPrice();
}

Color TopShopItemCardEntry::ColorOfState() const {
  if (state == State::Gifting) return ColorLogic::TopShopGift;
  const bool isRented = state == State::Renting || (state != State::ViewOnly && currentItem->IsCoinItem());
  return isRented ? ColorLogic::TopShopRent : ColorLogic::TopShopPurchase;
}

void TopShopItemCardEntry::SetButtons() {
  closeButton->gameObject->SetActive(!IsCheckout());
  cancelButton->gameObject->SetActive(IsCheckout());
  getItemButton->gameObject->SetActive(IsCheckout());
  tieredSpenderWidgetLocator->SetActive(IsCheckout());

  // What costs coins can only be rented.
  const bool isDetails = state == State::Details, costsCoins = currentItem->IsCoinItem();
  const bool canRent = TopShopLogic::CanBeRented(*currentItem, currentItem->id);
  purchaseButton->gameObject->SetActive(isDetails && !costsCoins);
  purchaseButton->SetEnabled(CanOpenPurchase());
  giftButton->gameObject->SetActive(isDetails && !costsCoins);
  giftButton->SetEnabled(TopShopLogic::CanBeGifted(*shopData->selectedItem));
  rentButton->gameObject->SetActive(isDetails && (costsCoins || canRent));
  rentButton->SetEnabled(canRent);
}

bool TopShopItemCardEntry::CanOpenPurchase() const {
  const Item& item = *currentItem;
  if (ZazUrazLogic::IsSinglePurchaseLimitExceeded(item)) return false;
  switch (item.itemType) {
    case ItemType::Club: return TopShopLogic::CanPurchaseItem(item);
    case ItemType::Ball: return item.isIndividualResale;
    case ItemType::Gear: return !item.IsSoldOut() && !item.IsEquipped() && !TopShopLogic::AllItemsInGroupOwned(item);
    default: return !PlayerLogic::OwnedByPlayer(item.id);
  }
}

void TopShopItemCardEntry::InitForGifting() {
  giftingLocator->SetActive(true);
  if (giftEntry) return giftEntry->ClearAlert();
  giftEntry = Instantiate<TopShopCheckoutGiftEntry>(TopShopCheckoutGiftEntry::templateName, giftingLocator);
  giftEntry->Init();
}

void TopShopItemCardEntry::SetRetrieveableForUser(const TopShopSmallIconEntry* icon) {
  if (IsCheckout()) getItemButton->SetEnabled(CanConfirm(icon));
}

bool TopShopItemCardEntry::CanConfirm(const TopShopSmallIconEntry* icon) const {
  if (state == State::Gifting) return TopShopLogic::CanBeGifted(*currentItem);
  const Item& item = icon ? *icon->ChoosenItem() : *shopData->selectedItem;
  if (!TopShopLogic::ItemWithinTierAndLevelLimits(item) || (icon && icon->isOwned)) return false;
  if (state == State::Renting) return icon && !icon->isRented;
  return !TopShopLogic::HasMemberShipStatus(item) && !item.IsSoldOut();
}

void TopShopItemCardEntry::SetNewGroupItem(const TopShopSmallIconEntry& icon) {
  currentItem = shopData->CurrentPurchaseItem();
  coreEntry->CreateItemVariations(icon.ChoosenItem());
  SetRetrieveableForUser(&icon);
  SetPrice();
}

void TopShopItemCardEntry::SetNewLoft(const TopShopClubLoftEntry& loft) {
  if (!detailEntry) return;
  currentItem = loft.groupItem.item;
  detailEntry->SetNewLoft(loft);
  SetNameAndLevel(*currentItem);
  coreEntry->CreateItemVariations(currentItem);
  SetPrice();
  if (state == State::Gifting) {
    getItemButton->SetEnabled(TopShopLogic::CanBeGifted(*currentItem));
  } else if (state == State::Renting) {
    getItemButton->SetEnabled(!TopShopLogic::IsOwnedOrRented(*shopData->selectedItem, currentItem->id));
  } else {
    getItemButton->SetEnabled(TopShopLogic::CanPurchaseItem(*currentItem));
    SetButtons();
    purchaseButton->SetEnabled(true);  // the checkout may have the loft in another colour
  }
}

void TopShopItemCardEntry::QuantityChanged(std::int32_t quantity) {
  currentQuantity = quantity;
  SetPrice();
}

// A copy at the price of the chosen option: the catalogue's own record keeps the price that rentals rest on.
std::shared_ptr<const Item> TopShopItemCardEntry::PriceItem() const {
  const auto item = (shopData->selectedItem->discount ? shopData->selectedItem : currentItem)->ShallowCopy();
  if (!shopData->purchaseItem || (item->discount && !TopShopLogic::IsSaleItem(*item))) return item;
  const auto& options = shopData->purchaseItem->itemGroupItems;
  const auto index = std::size_t(shopData->selectedGroupItemIndex);
  if (index >= options.size()) return item;
  const ItemGroupItem option = shopData->PurchaseItemIsWedge() ? *shopData->WedgeGroupItem() : options[index];
  item->price = option.price;
  item->priceRetail = item->discount ? option.priceRetail : option.price;
  return item;
}

void TopShopItemCardEntry::SetPrice() {
  actionTable->SetActive(state != State::ViewOnly);
  rentalDuration->gameObject->SetActive(state == State::Renting);
  currencyTypeSprite->SetName(currentItem->IsCoinItem() ? AtlasLogic::CoinSpriteAtlasName
                                                        : AtlasLogic::CreditsSpriteAtlasName);
  if (state == State::Renting) return SetRentalPrice();

  // The discount for having rented a club is the renter's own: it doesn't hold for a gift.
  const auto item = PriceItem();
  const bool isDiscounted = state == State::Gifting ? TopShopLogic::IsSaleItem(*item) : item->discount.has_value();
  itemPrice->Init(item, isDiscounted);
  itemPrice->SetNewQuantity(currentQuantity);
  if (IsCheckout()) itemPrice->ClearTag();
  saleAlert->InitDiscountedItem(*item, isDiscounted && IsCheckout());
  getItemButtonPrice->SetText(itemPrice->price->Text());
}

void TopShopItemCardEntry::SetPrice(const std::shared_ptr<const Item>& priceItem) {
  itemPrice->Init(priceItem, /*isDiscounted=*/false);
  getItemButtonPrice->SetText(itemPrice->price->Text());
}

void TopShopItemCardEntry::SetRentalPrice() {
  itemPrice->Init(currentItem, /*isDiscounted=*/false);
  itemPrice->SetRentalPrice(TopShopLogic::RentalPrice(*shopData->CurrentPurchaseItem()));
  saleAlert->ClearSale();
  getItemButtonPrice->SetText(itemPrice->price->Text());
  const bool costsCoins = shopData->selectedItem->IsCoinItem();
  rentalDuration->SetText(
      TopShopLogic::RentalExpiration(costsCoins ? ItemRentalDuration::Day7 : ItemRentalDuration::Day1));
}

void TopShopItemCardEntry::AttachTo(ClickListener& clicks) const {
  for (Button* button :
       {&*closeButton, &*cancelButton, &*giftButton, &*rentButton, &*purchaseButton, &*getItemButton}) {
    clicks.Attach(button);
  }
  if (detailEntry) clicks.Append(detailEntry->CreateClickListener());
  if (giftEntry) clicks.Append(giftEntry->CreateClickListener());
  clicks.Append(coreEntry->CreateClickListener());
}

bool TopShopItemCardEntry::IsWayOut(const GameObject* clicked) const {
  return clicked == cancelButton->gameObject || clicked == closeButton->gameObject ||
         clicked == ApplicationEventManager::AndroidBackKeyObject();
}
