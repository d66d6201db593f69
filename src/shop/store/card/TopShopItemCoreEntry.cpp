/*
 * Shows an item's large picture with its timer and brand, and builds the row of thumbnails that
 * can replace it. Each thumbnail remembers its item and url; ChangeVariation takes these from the
 * one that was tapped and hands the url to LoadTexture. Both classes start their downloads under
 * their own address and cancel them when destroyed, so a late picture doesn't reach a widget that
 * is gone. Thumbnails live until the next item or the next call of CreateItemVariations.
 */
#include "shop/store/card/TopShopItemCoreEntry.h"

#include "data/MediaProvider.h"
#include "data/images/AtlasLogic.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "engine/ui/templates/Template.h"
#include "shop/catalogue/Item.h"
#include "shop/gear/GearLogic.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/card/DestroyEntries.h"
#include "shop/store/tiles/TopShopBrandEntry.h"
#include "shop/store/tiles/TopShopTimerEntry.h"
#include "ui/look/ColorLogic.h"

void TopShopItemVariationsEntry::InitWithIcon(const std::shared_ptr<Item>& item, const std::string& picture) {
  // The picture is a name from the item's list and becomes a full url here; InitApparel expects
  // one that is complete.
  InitApparel(item, MediaProvider::GetZazUrazUrl(picture));
}
void TopShopItemVariationsEntry::InitApparel(const std::shared_ptr<Item>& item, const std::string& url) {
  Show(item, url, nullptr);
  ImageLoader::Load(this, url, icon, ImageLoader::SetActive);
}
void TopShopItemVariationsEntry::InitBallEffect(const std::shared_ptr<Item>& item, const std::string& url) {
  Show(item, url, ballEffectSection);
}
void TopShopItemVariationsEntry::InitAsBoostItem(const std::shared_ptr<Item>& item, const std::string& url) {
  Show(item, url, nullptr);
  durationTime->SetText("time");
  durationPeriod->SetText("hr");
}
void TopShopItemVariationsEntry::InitAsBack(const std::shared_ptr<Item>& item) { Show(item, "", backSymbol); }
void TopShopItemVariationsEntry::InitAsNext(const std::shared_ptr<Item>& item) { Show(item, "", nextSymbol); }

void TopShopItemVariationsEntry::Show(const std::shared_ptr<Item>& item, const std::string& url,
                                      const GameObject* section) {
  // Item and url are stored for a later tap, when ChangeVariation reads them.
  itemVariation = item;
  variationUrl = url;
  for (GameObject* one : {&*ballEffectSection, &*boostItemSection, &*backSymbol, &*nextSymbol}) {
    // At most one section stays on, found by comparing addresses. With nullptr none matches and
    // all four are hidden, which clears whatever an earlier Init had shown.
    one->SetActive(one == section);
  }
}
void TopShopItemVariationsEntry::Destroyed() { ImageLoader::Remove(this); }

void TopShopItemCoreEntry::InitItem(const std::shared_ptr<Item>& item) {
  InitWithoutVariations(item);
  CreateItemVariations(item);
}

void TopShopItemCoreEntry::InitWithoutVariations(const std::shared_ptr<Item>& item) {
  // The former item's row has to go first, or its thumbnails could still be tapped under the new
  // item.
  DeleteVariations();
  LoadTexture(GearLogic::TextureUrlLarge(*item));
  SetTimer(*item);
  if (!brandEntry) brandEntry = Instantiate<TopShopBrandEntry>("TopShop/BrandBanner", brandBannerLocator);
  brandEntry->Init(*item);
  soldOutSection->SetActive(item->IsSoldOut());
}

void TopShopItemCoreEntry::SetTimer(const Item& item) {
  // The timer bar exists just for items that need one and is made again later if required, whereas
  // the brand banner is made once and refilled.
  if (!TopShopLogic::ShowTimer(item)) return DestroyEntry(timerEntry);
  if (!timerEntry) timerEntry = Instantiate<TopShopTimerEntry>("TopShop/TimerBar", timerBarLocator);
  timerEntry->Init(item);
}

void TopShopItemCoreEntry::CreateItemVariations(const std::shared_ptr<Item>& item) {
  DeleteVariations();
  // Without extra pictures the row stays hidden, as DeleteVariations left it, and the item's own
  // large picture is shown.
  if (item->imageExtra.empty()) return LoadTexture(GearLogic::TextureUrlLarge(*item));
  // The list is separated by commas: "front,back" makes two thumbnails, and the first of them
  // replaces the large picture.
  for (const std::string& picture : Split(item->imageExtra, ",")) {
    const auto view = Instantiate<TopShopItemVariationsEntry>(TopShopItemVariationsEntry::templateName, variationsGrid);
    view->InitWithIcon(item, picture);
    click->Attach(view->toggle);
    allVariations.push_back(view);
  }
  variationsGrid->SetActive(true);
  // Switched on without notifying, so that the preselection isn't taken for a tap by the player.
  // For the same reason the picture has to be changed explicitly on the next line.
  allVariations.front()->toggle->Set(true, Toggle::Notify::No);
  ChangeVariation(*allVariations.front());
}

void TopShopItemCoreEntry::DeleteVariations() {
  // Detached before the thumbnails are destroyed, so the listener keeps no toggles of views that
  // no longer exist.
  click->DetachAll();
  DestroyEntries(allVariations);
  variationsGrid->SetActive(false);
}

void TopShopItemCoreEntry::ChangeVariation(const TopShopItemVariationsEntry& entry) {
  LoadTexture(entry.variationUrl);
  if (!entry.itemVariation->isLimitedApparelItem) return HideGender();
  // The gender is read from the picture's url. The prefix is put in lower case but the url isn't,
  // so the url must have it in lower case; without a match the view counts as female.
  const bool isMale = entry.variationUrl.find(ToLower(GearLogic::kMalePrefix)) != std::string::npos;
  genderSprite->gameObject->SetActive(true);
  genderSprite->SetName(isMale ? AtlasLogic::maleGenderSprite : AtlasLogic::femaleGenderSprite);
  genderSprite->SetColor(isMale ? ColorLogic::GenderMale : ColorLogic::GenderFemale);
}
void TopShopItemCoreEntry::HideGender() { genderSprite->gameObject->SetActive(false); }

// The previous picture must not stay under another item's name.
void TopShopItemCoreEntry::LoadTexture(const std::string& url) {
  // Stores the new url and compares the old one in a single step. Asking for the same picture
  // twice, as happens when an item without extra pictures gets its row right after
  // InitWithoutVariations, neither hides nor loads it again.
  if (std::exchange(shownUrl, url) == url) return;
  itemTexture->gameObject->SetActive(false);
  ImageLoader::Load(this, url, itemTexture, ImageLoader::SetActive);
}
void TopShopItemCoreEntry::Destroyed() { ImageLoader::Remove(this); }
