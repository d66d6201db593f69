/*
 * Displays one item in two stages and decides which of its buttons may be pressed. `Init` fills in
 * what the list already knows and disables the buttons; `OnItemData` later adds the loaded
 * wrapper, lets the subclass show its details and calls `ActivateButtons`. A non-null
 * `itemWrapper` marks the second stage, and the buttons, `Refresh` and `SetSelectedItem` depend on
 * it. Pictures load under this view as owner, so they can be dropped together when the item
 * changes or the view is destroyed.
 */
#include "shop/catalogue/classic/detail/ZazUrazDetailViewPanel.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/terms/JexMembershipStatus.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "engine/draw/Texture.h"
#include "engine/ui/UiPanel.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/catalogue/classic/ClassicStore.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

static TextureWidget* PictureOn(const GameObject* thumbnail) {
  return thumbnail->FindInChildren<TextureWidget>(GameObject::Search::All);
}

void ZazUrazDetailViewPanel::Created() {
  for (const auto& thumbnail : extraPics) thumbnail->onClick.Add(this, &ZazUrazDetailViewPanel::ChangeImage);
}

void ZazUrazDetailViewPanel::Destroyed() { ImageLoader::Remove(this); }

void ZazUrazDetailViewPanel::Init() {
  // Routines and image loads of the former item are stopped first, or a late picture could appear
  // on the new one. An item must be selected, since it is used below without a check.
  StopRoutines();
  ImageLoader::Remove(this);
  item = *ZazUrazLogic::selectedItem;
  // Makes `HasItem` false, so the former item's data can't be bought under the new item's name.
  itemWrapper = nullptr;
  groupItem = nullptr;
  showPurchaseAfterChoice = false;
  scrollView->Panel()->Refresh();
  scrollView->ResetPosition();
  ShowFacts();
  ShowExtraPictures();
  ShowPicture(GearLogic::TextureUrlLarge(*item));
  ShowLogos();
  // Shows reviews that are already cached; for others the command calls this again once they have
  // arrived.
  AddReviews();

  for (Button* button : std::initializer_list<Button*>{buyButton, rentButton, giftButton}) button->SetEnabled(false);
  buyButtonLabel->SetText(ZuzuStrings::zazurazBuyNow());
  rentButtonLabel->SetText(StringTable::GetString("Generic.Rent"));
  rentButton->gameObject->SetActive(offersRental);
  giftButton->gameObject->SetActive(false);
}

void ZazUrazDetailViewPanel::OnItemData(std::shared_ptr<ItemWrapper> wrapper,
                                        std::shared_ptr<ItemGroupItem> optionForLevel) {
  // Requests can finish after the player has moved on, so the answer must match the displayed
  // item.
  if (!item || wrapper->item->id != item->id) return;
  itemWrapper = std::move(wrapper);
  groupItem = std::move(optionForLevel);
  // The subclass gets the data first, so its `IsBuyingLocked` can take it into account when the
  // buttons are set.
  SetItemData();
  ActivateButtons();
}

void ZazUrazDetailViewPanel::Refresh() {
  // `Init` clears both members, so they are kept here and handed back. A subclass's `Init` may
  // already have supplied an item, which then stays. If the selection has changed, `OnItemData`
  // ignores the old wrapper.
  const auto wrapper = itemWrapper;
  const auto optionForLevel = groupItem;
  Init();
  if (wrapper && !HasItem()) OnItemData(wrapper, optionForLevel);
}

// ---- Item data
void ZazUrazDetailViewPanel::ShowFacts() {
  level->SetText(std::to_string(item->minimumLevel) + "+");
  tier->SetText(LocalizationLogic::TierItemToLocalizedString(item->minimumTier) + "+");
  price->SetText(ToText(PurchaseFlowLogic::GetFullPrice(*item), "N0"));
  rentPriceLabel->SetText(StringHelper::GetCommaDelimitedNumber(std::int64_t(item->coins)));
  for (const auto& part : forCredits) part->SetActive(!item->IsCoinItem());
  for (const auto& part : forCoins) part->SetActive(item->IsCoinItem());
  if (benefits) benefits->SetText(item->descriptionShort);
  description->SetText(ZazUrazLogic::ItemLongDescription(item->gameObjectId, item->descriptionLong));
  // The long description is hidden if it is empty or merely repeats the benefits text. Views
  // without a benefits label check for empty text only.
  const bool saysMore = !benefits || benefits->Text() != description->Text();
  description->gameObject->SetActive(saysMore && !description->Text().empty());
}

// Also leaves the enlarged thumbnail set by `ChangeImage`. The texture is cleared so the former
// picture isn't seen while the new one loads.
void ZazUrazDetailViewPanel::ShowPicture(const std::string& url) {
  alternateViewScaled->gameObject->SetActive(false);
  itemPhoto->gameObject->SetActive(true);
  itemPhoto->SetTexture(nullptr);
  ImageLoader::Load(this, url, itemPhoto);
}

void ZazUrazDetailViewPanel::ShowLogos() {
  brandName->SetTexture(nullptr);
  brandModel->SetTexture(nullptr);
  if (!item->brand) return;
  ImageLoader::Load(this, GearLogic::LogoUrl(*item), brandName);
  // A model that shares its brand's logo doesn't show it twice.
  if (item->brandModel && !item->brandModel->logo.empty() && item->brandModel->logo != item->brand->logo) {
    ImageLoader::Load(this, MediaProvider::GetZazUrazLogoUrl(item->brandModel->logo), brandModel);
  }
}

void ZazUrazDetailViewPanel::ShowExtraPictures() {
  std::vector<std::string> names = Split(item->isLimitedApparelItem ? "" : item->imageExtra, ",");
  // Matches the names to the thumbnails: with four thumbnails, "a,b" gains two empty names, whose
  // thumbnails are hidden, and a fifth name would be cut off.
  names.resize(extraPics.size());
  for (std::size_t i = 0; i < names.size(); ++i) {
    TextureWidget* const picture = PictureOn(extraPics[i]->gameObject);
    picture->SetTexture(nullptr);
    extraPics[i]->gameObject->SetActive(!names[i].empty());
    if (!names[i].empty()) ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(names[i]), picture);
  }
}

void ZazUrazDetailViewPanel::ChangeImage(GameObject* thumbnail) {
  // Reuses the thumbnail's loaded texture, so a click before it has loaded does nothing.
  Texture* const picture = PictureOn(thumbnail)->Texture();
  if (!picture) return;
  alternateViewScaled->SetTexture(picture);
  alternateViewScaled->gameObject->SetActive(true);
  itemPhoto->gameObject->SetActive(false);
}

void ZazUrazDetailViewPanel::AddReviews() {
  // Old rows go first, because this runs in `Init` and again after loading, and would otherwise
  // list reviews twice.
  for (const auto& row : reviewParent->Children()) row->Destroy();
  const auto cached = ZazUrazLogic::cachedReviews->find(item->id);
  if (cached == ZazUrazLogic::cachedReviews->end()) return;
  int number = 0;
  for (const Review& review : cached->second.reviews) {
    const auto row = Instantiate(reviewPrefab, reviewParent);
    row->gameObject->name = "Review_" + std::to_string(number++);
    row->Init(review);
  }
}

// ---- Buttons
void ZazUrazDetailViewPanel::ActivateButtons() {
  // Can be called again at any time, such as after a cancelled purchase, because the state is
  // worked out from the item and player alone. Without loaded data the buttons stay as `Init` left
  // them.
  if (!HasItem() || *clubDisplayOnly) return;
  const Player& player = *PlayerLogic::CurrentPlayer();
  giftButton->gameObject->SetActive(player.tier != Tier::Hack && !item->isLimitedApparelItem);
  giftButton->SetEnabled(item->isIndividualResale);

  const Item& full = *itemWrapper->item;
  const bool isLocked = IsBuyingLocked() || ZazUrazLogic::IsItemLockedForPlayer(full);
  // A maximum level of 0 means no limit. With a maximum of 20, a player at level 20 can still buy
  // the boost, but one at level 21 can't.
  const bool isOutgrown =
      ZazUrazLogic::IsSnack(&full, SnackType::LevelUp) && full.maximumLevel != 0 && full.maximumLevel < player.level;
  // Upgrades of coin gear aren't in the item list.
  const bool isListed = item->IsCoinItem() || ZazUrazLogic::GetItem(item->id);
  const bool isOnOffer = !isLocked && !isOutgrown && isListed;
  // A locked item keeps a visible but disabled buy button. One that is outgrown or not listed, and
  // not locked, has it hidden.
  buyButton->gameObject->SetActive(isOnOffer || isLocked);
  buyButton->SetEnabled(false);
  if (!isOnOffer) return;

  const bool isOwned = ClassicStore::IsOwned(*item);
  // For a set, the rental of the set as a whole is checked instead of a single club.
  const bool isRented = itemWrapper->itemSetItems.empty() ? PlayerLogic::ClubRentedByPlayer(*item)
                                                          : PlayerLogic::ClubSetRentedByPlayer(*itemWrapper);
  if (item->IsCoinItem()) {
    OfferForCoins(!isOwned && !isRented);
  } else {
    OfferForCredits(isOwned, isRented);
  }
}

// The buy button stays disabled, as `ActivateButtons` left it, so coin items can only be rented
// here, for seven days.
void ZazUrazDetailViewPanel::OfferForCoins(bool isAvailable) {
  rentButton->SetEnabled(isAvailable);
  rentButtonLabel->SetText(
      LocalizationLogic::ConvertRentalTimePeriod(ItemRentalDuration::Day7, JexMembershipStatus::None));
}

// Balls and accessories can be bought repeatedly, so ownership isn't checked; a country club pass
// requires membership. Limited apparel depends on stock alone. For the rest, owning the item rules
// out both buttons, while a current rental rules out just another rental, so a rented club can
// still be bought.
void ZazUrazDetailViewPanel::OfferForCredits(bool isOwned, bool isRented) {
  const auto department = ZazUrazLogic::GetDepartmentFromItem(*item);
  if (department == ClassicStore::Department::Balls || department == ClassicStore::Department::Accessories) {
    buyButton->SetEnabled(!ZazUrazLogic::IsItemCountryClubPass(*itemWrapper) || PlayerLogic::InCountryClub());
  } else if (item->isLimitedApparelItem) {
    buyButton->SetEnabled(!GearLogic::IsSoldOutGear(*item));
  } else {
    buyButtonLabel->SetText(isOwned ? ZuzuStrings::zazurazOwned() : ZuzuStrings::zazurazBuyNow());
    buyButton->SetEnabled(!isOwned && !item->isHidden && item->isIndividualResale);
    rentButton->SetEnabled(!isOwned && !item->isHidden && !isRented);
  }
}

void ZazUrazDetailViewPanel::AttachButtons(ClickListener& listener) const {
  for (Button* button : std::initializer_list<Button*>{buyButton, rentButton, giftButton}) listener.Attach(button);
}

// Clicks are matched by game object; `FollowClick` ignores anything that yields no selection.
std::optional<ZazUrazDetailViewPanel::ButtonSelection> ZazUrazDetailViewPanel::FindSelection(
    const GameObject* clicked) const {
  if (clicked == buyButton->gameObject) return ButtonSelection::Purchase;
  if (clicked == rentButton->gameObject) return ButtonSelection::Rent;
  if (clicked == giftButton->gameObject) return ButtonSelection::Gift;
  return std::nullopt;
}

// Hands the loaded wrapper to the purchase flow through `purchaseItem`. Before the data is there,
// it returns false and leaves the former value in place.
bool ZazUrazDetailViewPanel::SetSelectedItem() {
  if (HasItem()) *ZazUrazLogic::purchaseItem = itemWrapper;
  return HasItem();
}

void ZazUrazDetailViewPanel::ShowPurchasePanel() {
  // Remembers the request if the item can't be set yet, and subclasses can read the flag. `Init`
  // clears it, so it doesn't carry over to another item.
  showPurchaseAfterChoice = !SetSelectedItem();
  if (!showPurchaseAfterChoice) OnButton.Raise(ButtonSelection::Purchase);
}
