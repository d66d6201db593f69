/*
 * Fills the large card of an item and recasts it as details, checkout or view-only by its state.
 * Price, buttons, colour and texts are derived again from three things: the state, the shown item
 * in currentItem, and the choice in the shared TopShopData. So each change updates its source
 * first and calls SetPrice and SetButtons afterwards. The data must be set through RefreshDetails
 * or InitWithoutDetails before anything else, because the other methods dereference it unchecked.
 */
#include "shop/store/card/TopShopItemCardEntry.h"

#include "avatar/wardrobe/entries/ApparelAttributesEntry.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "data/images/AtlasLogic.h"
#include "engine/ui/templates/Template.h"
#include "services/ErrorTrackingManager.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/equipment/EquipmentItem.h"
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
  // The item comes before the state, because SetState picks colour, buttons and price from
  // currentItem.
  RefreshItem();
  SetState(State::Details);
}

void TopShopItemCardEntry::RefreshItem() {
  // The shown item can differ from the selected one, for instance after a choice within a group.
  // The statistics are built from the selected item, while name, level and banner follow the shown
  // one.
  currentItem = shopData->ShownItem();
  CreateDetails();
  InitItemDetails();
}

void TopShopItemCardEntry::InitWithoutDetails(const std::shared_ptr<TopShopData>& data) {
  shopData = data;
  currentItem = shopData->selectedItem;
  // Makes no statistics and leaves the state alone, so the caller sets the state that it wants.
  InitItemDetails();
}

void TopShopItemCardEntry::InitItemDetails() {
  SetNameAndLevel(*currentItem);
  SetStatusBanner();
  SetPrice();
  // The views are made separately because PicturedItem, whose pictures are shown, need not be the
  // item that the timer, brand and stock are about.
  coreEntry->InitWithoutVariations(currentItem);
  coreEntry->CreateItemVariations(shopData->PicturedItem());
}

void TopShopItemCardEntry::RefreshLimitedItem() {
  // Name, pictures and statistics stay as they are; a change of stock affects just the price and
  // the buttons.
  currentItem = shopData->selectedItem;
  SetPrice();
  SetButtons();
}

template <class T>
T& TopShopItemCardEntry::ReplaceDetails() {
  const auto entry = Instantiate<T>(T::templateName, itemAttributesLocator);
  // The member keeps the new entry alive once the local reference is gone, which makes it valid to
  // return a plain reference.
  detailEntry = entry;
  return *entry;
}

void TopShopItemCardEntry::CreateDetails() {
  const auto item = shopData->selectedItem;
  const std::string info = ItemInfoOverlayEntry::storeTemplate;
  ErrorTrackingManager::LeaveBreadcrumb("TopShopItemCardEntry -> CreateDetails --->  SelectedItem " + item->name);
  // The old statistics go before the type is looked at, so an item type without a case ends up
  // with none instead of those of the previous item.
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
  // A minimum level of 0 means no requirement, so the whole section is hidden and the text just
  // set isn't seen.
  levelSection->SetActive(item.minimumLevel > 0);
}

void TopShopItemCardEntry::SetStatusBanner() {
  if (!TopShopLogic::ItemHasBannerStatus(*currentItem)) return DestroyEntry(statusEntry);
  // An existing banner is filled again for the next item; a new one is made only after an item
  // without a status had it destroyed.
  if (!statusEntry) statusEntry = Instantiate<TopShopItemStatusEntry>("TopShop/StatusBanner", statusBannerLocator);
  statusEntry->Init(*currentItem);
}

void TopShopItemCardEntry::SetState(State to) {
  struct Texts {
    const char *action, *legal;
  };
  // Indexed by the value of State, so the rows must keep the order of the enum. Renting, for
  // example, is 3 and finds "Generic.Rent" with the legal text for trials. A null legal text hides
  // that label.
  static constexpr Texts textsOfState[] = {{"Generic.Purchase", nullptr},
                                           {"Generic.Purchase", "PurchaseFlowPanel.LegalPurchase"},
                                           {"MPScorecard.Gift", "PurchaseFlowPanel.LegalPurchase"},
                                           {"Generic.Rent", "PurchaseFlowPanel.LegalTrials"},
                                           {"ViewOnly", nullptr}};
  state = to;
  // Every change of state starts at one piece again. Otherwise a checkout left at a quantity of 3
  // would still price three in the details.
  currentQuantity = 1;
  const Texts& texts = textsOfState[int(state)];
  action->SetText(StringTable::GetExpandedString(texts.action));
  // A gift starts with the button that continues to the recipient; InitForGifting later turns it
  // into the one that pays.
  NameButton(state != State::Gifting);
  legalText->gameObject->SetActive(texts.legal != nullptr);
  if (texts.legal) legalText->SetText(StringTable::GetExpandedString(texts.legal));

  for (DynamicColorTween* tween : allColorTweens) {
    tween->SetTweenGroup(colorTweenGroup);
    tween->ChangeColor(ColorOfState());
  }
  calloutSection->SetActive(IsCheckout());
  if (IsCheckout()) PlayTweenHelper::PlayTweenGroup(playTween, actionHeaderTweenGroup, /*resetOnPlay=*/true);
  // Creating the views may have switched the gender sign on for limited apparel, so entering
  // details or view-only switches it off again.
  if (!IsCheckout()) coreEntry->HideGender();
  itemAttributesLocator->SetActive(!IsCheckout());
  // Hidden on entering the Gifting state as well, where InitForGifting shows it at the second
  // step. The form itself survives this, with what was entered, until ForgetRecipient.
  giftingLocator->SetActive(false);
  // Must come after the action text is set: SetButtons leads to OfferText, which reads that label
  // back for items that don't cost coins.
  SetButtons();
  SetPrice();
}

Color TopShopItemCardEntry::ColorOfState() const {
  if (state == State::Gifting) return ColorLogic::TopShopGift;
  // An item that costs coins has the rent colour in its details already, but the purchase colour
  // when it is merely viewed.
  const bool isRented = state == State::Renting || (state != State::ViewOnly && currentItem->IsCoinItem());
  return isRented ? ColorLogic::TopShopRent : ColorLogic::TopShopPurchase;
}

void TopShopItemCardEntry::SetButtons() {
  closeButton->gameObject->SetActive(!IsCheckout());
  cancelButton->gameObject->SetActive(IsCheckout());
  getItemButton->gameObject->SetActive(IsCheckout());
  tieredSpenderWidgetLocator->SetActive(IsCheckout());

  // Items that cost coins can only be rented.
  const bool isDetails = state == State::Details, costsCoins = currentItem->IsCoinItem();
  // CanGetAny asks about all choices, so a button of the details stays enabled while at least one
  // of them can be had. The confirm button asks CanGet about the present choice alone.
  const bool canRent = shopData->CanGetAny(CheckoutAisle::Rent), isSold = TopShopLogic::IsSold(*currentItem);
  purchaseButton->gameObject->SetActive(isDetails && isSold && !costsCoins);
  purchaseButton->SetEnabled(shopData->CanGetAny(CheckoutAisle::Purchase));
  giftButton->gameObject->SetActive(isDetails && isSold && !costsCoins);
  giftButton->SetEnabled(shopData->CanGetAny(CheckoutAisle::Gift));
  // An item for coins keeps its rent button even if nothing can be rented now, and the button is
  // then disabled. An item for credits has no rent button in that case.
  rentButton->gameObject->SetActive(isDetails && (costsCoins || canRent));
  rentButton->SetEnabled(canRent);
  getItemButton->SetEnabled(shopData->CanGet(AisleOfState()));
  NameAction();
}

void TopShopItemCardEntry::NameAction() {
  const Item& wanted = shopData->selectedItem->itemType == ItemType::Snack ? *shopData->selectedItem : *currentItem;
  // A lock takes the place of the offer in the details alone. In every other state the lock is
  // empty, so the label falls through to OfferText.
  const std::string lock = state == State::Details ? ItemTexts::Lock(wanted) : "";
  lockIcon->SetActive(!lock.empty());
  priceAction->SetText(lock.empty() ? OfferText() : lock);
}

// A set of sets has no club of its own, but is rented with its parts.
static const ClubItem* FindRentedClub(const Item& shown, const ItemWrapper& offered) {
  using PurchaseFlowLogic::FindPlayersClub;
  // The shown item's own club is preferred. Failing that, a set whose items are all rented is
  // represented by its first part, so the set must have at least one; a part without an item gives
  // no club.
  const ClubItem* club = FindPlayersClub(shown);
  if (!club && TopShopLogic::IsClubSet(&offered) && TopShopLogic::AllItemsInGroupRented(shown)) {
    const auto& part = offered.itemSetItems.front().item;
    club = part ? FindPlayersClub(*part) : nullptr;
  }
  // An expired rental counts as none, so the card offers the rent again instead of showing a past
  // date.
  return club && club->isRental && !club->IsExpiredRental() ? club : nullptr;
}

// Items that cost coins are only for rent, and the clubs that every player starts with aren't sold at all.
std::string TopShopItemCardEntry::OfferText() const {
  const bool isDetails = state == State::Details;
  // The order decides which text wins: not for sale, then owned, then the action of the state, and
  // last the rent. An owned item that costs coins therefore reads as owned and shows no rental
  // date.
  if (!TopShopLogic::IsSold(*currentItem)) return StringTable::GetExpandedString("TopShop.NotForSale");
  if (isDetails && TopShopLogic::AllItemsInGroupOwned(*shopData->selectedItem)) {
    return StringTable::GetExpandedString("zazurazOwned");
  }
  if (!currentItem->IsCoinItem()) return action->Text();
  // Outside the details no club is looked up, so the rent checkout says just "rent", even during a
  // running rental.
  const ClubItem* club = isDetails ? FindRentedClub(*currentItem, *shopData->purchaseItem) : nullptr;
  if (!club) return StringTable::GetExpandedString("Generic.Rent");
  // Turned into local time first, so the date as well as the hour are the player's. The time has
  // 24 hours: a rental ending at half past two in the afternoon shows 14:30.
  const DateTime end = club->rentalExpiration.ToLocal();
  return StringTable::GetFormattedString("TopShop.OnlyForRent",
                                         DateTimeHelper::ShortMonthAndDay(end) + ", " + ToText(end, "HH:mm"));
}

// A gift's recipient is chosen before the payment.
void TopShopItemCardEntry::NameButton(bool pays) {
  getItemButtonText->SetText(StringTable::GetExpandedString(pays ? "Checkout.Pay" : "continueTxt"));
  getItemButtonPriceSection->SetActive(pays);
}

void TopShopItemCardEntry::InitForGifting() {
  NameButton(true);
  giftingLocator->SetActive(true);
  // A form that is already there keeps what was entered and loses just its alert, so that going
  // back and forth doesn't cost the player the recipient.
  if (giftEntry) return giftEntry->ClearAlert();
  giftEntry = Instantiate<TopShopCheckoutGiftEntry>(TopShopCheckoutGiftEntry::templateName, giftingLocator);
  giftEntry->Init();
}

void TopShopItemCardEntry::ForgetRecipient() { DestroyEntry(giftEntry); }

void TopShopItemCardEntry::SetNewGroupItem(const TopShopSmallIconEntry& icon) {
  // Reads the shared data, which must have taken the new choice by now; the icon supplies only the
  // pictures.
  currentItem = shopData->ShownItem();
  coreEntry->CreateItemVariations(icon.ChoosenItem());
  SetButtons();
  SetPrice();
}

void TopShopItemCardEntry::SetNewLoft(const TopShopClubLoftEntry& loft) {
  // Items of a type without statistics also stop here and keep their name, picture and price.
  if (!detailEntry) return;
  // From here on the loft's own item is the shown one, so ownership, locks and name are those of
  // the loft and not of the colour.
  currentItem = loft.groupItem.item;
  detailEntry->SetNewLoft(loft);
  SetNameAndLevel(*currentItem);
  coreEntry->CreateItemVariations(currentItem);
  SetPrice();
  SetButtons();
}

void TopShopItemCardEntry::QuantityChanged(std::int32_t quantity) {
  currentQuantity = quantity;
  SetPrice();
}

// Details and view-only fall to the purchase aisle, which is how the details show a purchase price
// before any checkout is open.
CheckoutAisle TopShopItemCardEntry::AisleOfState() const {
  if (state == State::Renting) return CheckoutAisle::Rent;
  return state == State::Gifting ? CheckoutAisle::Gift : CheckoutAisle::Purchase;
}

void TopShopItemCardEntry::SetPrice() { ShowPrice(shopData->Chosen()); }

void TopShopItemCardEntry::ShowPrice(const ShopOption& chosen) {
  // Coins or credits follow the option passed in, while whether a price is shown at all follows
  // the card's current item. For the selection, use SetPrice.
  const bool costsCoins = chosen.item->IsCoinItem(), isRenting = state == State::Renting;
  actionTable->SetActive(state != State::ViewOnly);
  itemPrice->gameObject->SetActive(TopShopLogic::IsSold(*currentItem));
  rentalDuration->gameObject->SetActive(isRenting);
  // The period goes with the currency: seven days for coins, one day otherwise. It is set in every
  // state but visible just when renting.
  rentalDuration->SetText(
      TopShopLogic::RentalExpiration(costsCoins ? ItemRentalDuration::Day7 : ItemRentalDuration::Day1));
  currencyTypeSprite->SetName(costsCoins ? AtlasLogic::CoinSpriteAtlasName : AtlasLogic::CreditsSpriteAtlasName);

  const std::int32_t price = chosen.PriceIn(AisleOfState());
  // A choice without a discount of its own takes the one of the selected item, so a sale on the
  // whole also reaches its lofts.
  const auto& discounted = chosen.item->discount ? chosen.item : shopData->selectedItem;
  showsSale = discounted->IsOnSale();
  // Rentals and prices in coins pass the price as its own retail price, so no reduction appears. A
  // purchase at 80 with a retail price of 100 passes 80 and 100; a rental at 10 passes 10 and 10.
  itemPrice->Init(discounted, price, isRenting || costsCoins ? price : chosen.priceRetail);
  itemPrice->SetNewQuantity(currentQuantity);
  if (IsCheckout()) itemPrice->ClearTag();
  // Reads isDiscountedItem after itemPrice has been filled with the new item, or the alert would
  // go by the previous one.
  saleAlert->InitDiscountedItem(*discounted, itemPrice->isDiscountedItem && IsCheckout());
  // Copied last, so that the button repeats the text as it stands after the quantity was applied.
  getItemButtonPrice->SetText(itemPrice->price->Text());
}

// When a sale ends, the card shows the new price.
void TopShopItemCardEntry::Update() {
  // While no sale is shown this costs one test. SetPrice works out showsSale again, which ends the
  // refreshing once the discounted item is off sale.
  if (showsSale && shopData->selectedItem->IsSaleOver()) SetPrice();
}

void TopShopItemCardEntry::AttachTo(ClickListener& clicks) const {
  for (Button* button :
       {&*closeButton, &*cancelButton, &*giftButton, &*rentButton, &*purchaseButton, &*getItemButton}) {
    clicks.Attach(button);
  }
  // Either entry can be absent: statistics for item types without any, and the gift form until a
  // gift has reached it.
  if (detailEntry) clicks.Append(detailEntry->CreateClickListener());
  if (giftEntry) clicks.Append(giftEntry->CreateClickListener());
  clicks.Append(coreEntry->CreateClickListener());
}

bool TopShopItemCardEntry::IsWayOut(const GameObject* clicked) const {
  // Compares objects, not names. The close button counts too, though a checkout hides it, so the
  // same test also serves the details.
  return clicked == cancelButton->gameObject || clicked == closeButton->gameObject ||
         clicked == ApplicationEventManager::AndroidBackKeyObject();
}
