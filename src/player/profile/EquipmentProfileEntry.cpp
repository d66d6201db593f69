/*
 * Fills one row of the bag and, for a rented item, runs a countdown that hides the row at its end.
 */
#include "player/profile/EquipmentProfileEntry.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "shop/catalogue/Item.h"
#include "ui/look/ColorLogic.h"

void EquipmentProfileEntry::Init(const std::shared_ptr<const Item>& item) {
  zazUrazItem = item;
  ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(item->imageLarge), itemTexture, ImageLoader::SetActive);
  descLabel->SetText(item->name);
  const bool isRented = item->IsRented();
  stateColor->SetColor(isRented ? ColorLogic::TopShopRent : ColorLogic::TopShopGift);
  rentalSection->SetActive(isRented);
  if (!isRented) return;
  rentalTimer->onTimerComplete.Add(this, [this] { gameObject->SetActive(false); });  // the rental has ended
  // Reads the first inventory record, so a rented item has to come with at least one.
  rentalTimer->InitAndStartTimer(item->inventory.front().rentalSecondsRemaining);
}
void EquipmentProfileEntry::InitWithoutSpecs(const std::shared_ptr<const Item>& item) {
  // Init leaves this button alone, so it stays hidden.
  buyNowButton->gameObject->SetActive(false);
  Init(item);
}
