/*
 * Shows one rented club in the notice, with its price, pictures, timer and the buttons that suit
 * the mode. The entry keeps its own copy of the club, which the timer marks as expired when the
 * rental runs out. ActionOf turns a clicked object into an action for the command, which reports
 * success back through SetEquipped, SetPurchased or SetRemoved. These set isDone, after which a
 * finished timer no longer changes the price or buttons.
 */
#include "shop/equipment/rentals/RentalNoticeEntry.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "ui/ClickListener.h"

void RentalPrice::Show(const RentalRules::Totals& totals) {
  // With a discount from 500 to 400, the 500 is struck through and faded, and the 400 appears.
  // Without one, only the full price is visible.
  priceLabel->SetText(ToText(totals.price, "N0"));
  priceLabel->SetStruck(totals.hasDiscount);
  priceLabel->SetAlpha(totals.hasDiscount ? 0.6F : 1);
  discountLabel->SetText(ToText(totals.discountedPrice, "N0"));
  discountLabel->gameObject->SetActive(totals.hasDiscount);
}

void RentalNoticeEntry::InitRentalEntry(const ClubItem& club, RentalRules::Mode mode, Count count, bool isForCoins) {
  using enum RentalRules::Mode;
  itemReference = club;
  isCoinItem = isForCoins;
  price->Show(RentalRules::TotalsOf({club}));
  price->gameObject->SetActive(!isCoinItem);
  nameLabel->SetText(RentalRules::NameOf(club));
  LoadPictures();
  timerLabel->onTimerComplete.Add(this, &RentalNoticeEntry::OnTimerComplete);
  // A single club in one of the other modes gets no running timer.
  StartTimer(mode == ExpiredDiscountedClubs || mode == EquippedRentalsExpired || count == Count::Multiple);

  removeButton->gameObject->SetActive(mode == EquippedRentalsExpired);
  ShowOnlyGroup(nullptr);
  if (mode == EquippedRentalsExpired) ShowOnlyGroup(groupBuyRemoveOne);
  if (mode == RentalNotEquipped) ShowOnlyGroup(groupBuyEquipOne);
  if (mode == RentalExpiring || mode == ExpiredDiscountedClubs) ShowOnlyGroup(groupBuyNowOne);
  // Works on the buttons, not the groups, so a coin club loses its buy buttons but keeps those for
  // equipping and removing.
  ShowBuyButtons(!isCoinItem);
}

void RentalNoticeEntry::LoadPictures() {
  const auto def = EquipmentDefRepository::Find<ClubDef>(itemReference.id);
  if (!def) return;
  const auto load = [this](const std::string& path, TextureWidget* texture) {
    if (!path.empty()) ImageLoader::Load(this, MediaProvider::GetMediaUrl(path), texture);
  };
  load(def->inventoryDisplay.iconUrl, iconTexture);
  load(def->inventoryDisplay.brandMakeIconUrl, brandTexture);
  load(def->inventoryDisplay.brandModelIconUrl, modelTexture);
}

void RentalNoticeEntry::Destroyed() { ImageLoader::Remove(this); }

void RentalNoticeEntry::StartTimer(bool isShown) {
  expiredTime = itemReference.rentalExpiration;
  // An expired rental counts down to the end of its discount. If it ran out at 12:00 and the
  // discount lasts 3600 seconds, the timer ends at 13:00.
  if (itemReference.IsExpiredRental() && itemReference.HasRentalDiscount()) {
    expiredTime = expiredTime + TimeSpan::FromSeconds(*PurchaseFlowLogic::rentalPurchaseDiscountSeconds);
  }
  timerLabelParent->SetActive(isShown && expiredTime >= DateTime::UtcNow());
  timerLabel->prependStringFromStringtable =
      itemReference.IsExpiredRental() ? "rentalNotice.DiscountExpires" : "rentalNotice.RentalExpires";
  if (isShown) timerLabel->InitAndStartTimer(expiredTime);
}

// Called when the rental expires, and again when its discount does. The club can still be bought, but not equipped.
void RentalNoticeEntry::OnTimerComplete() {
  timerLabelParent->SetActive(false);
  if (isDone) return;
  // Must read the flag before the next line sets it. When the rental runs out it is still false,
  // so the discount timer starts below. When the discount ends it is true, and the entry is done.
  isDone = itemReference.isRentalExpired;
  itemReference.isRentalExpired = true;
  RentalRules::MarkExpired(itemReference);
  ShowOnlyGroup(isCoinItem ? nullptr : groupBuyNowOne);
  price->Show(RentalRules::TotalsOf({itemReference}));
  if (!isDone) StartTimer(true);
  // Raised last, so that a listener computing totals finds the club already marked as expired.
  onTimeOver.Raise();
}

// Leaves the buy buttons alone, as an equipped rental can still be bought.
void RentalNoticeEntry::SetEquipped() {
  isDone = true;
  equipButton->gameObject->SetActive(false);
  doneMark->SetActive(true);
}

void RentalNoticeEntry::SetPurchased() {
  isDone = true;
  ShowBuyButtons(false);
  removeButton->gameObject->SetActive(false);
  timerLabelParent->SetActive(false);
  doneMark->SetActive(true);
}

void RentalNoticeEntry::SetRemoved() {
  isDone = true;
  ShowOnlyGroup(nullptr);
  removeButton->gameObject->SetActive(false);
  doneMark->SetActive(true);
}

// Null hides all three groups, since none of them equals it.
void RentalNoticeEntry::ShowOnlyGroup(const GameObject* group) {
  for (GameObject* one : {&*groupBuyRemoveOne, &*groupBuyEquipOne, &*groupBuyNowOne}) one->SetActive(one == group);
}

void RentalNoticeEntry::ShowBuyButtons(bool show) {
  for (Button* button : {&*buyNowGroupOneButton, &*buyEquipButton, &*buyNowButton}) button->gameObject->SetActive(show);
}

// A button added here also needs a case in ActionOf, or its clicks do nothing.
Ref<ClickListener> RentalNoticeEntry::GetClickListener() const {
  return ListenTo(removeButton, buyNowGroupOneButton, equipButton, buyEquipButton, buyNowButton);
}

// Empty if the click hit none of the buttons, and HandleEntryClick then does nothing.
std::optional<RentalNoticeEntry::ItemAction> RentalNoticeEntry::ActionOf(const GameObject* clicked) const {
  if (clicked == removeButton->gameObject) return ItemAction::Remove;
  if (clicked == equipButton->gameObject) return ItemAction::Equip;
  if (clicked == buyEquipButton->gameObject) return ItemAction::BuyEquip;
  if (clicked == buyNowGroupOneButton->gameObject || clicked == buyNowButton->gameObject) return ItemAction::Buy;
  return std::nullopt;
}
