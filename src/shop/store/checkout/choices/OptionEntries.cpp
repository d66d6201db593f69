/*
 * Implements the small controls from which the checkout entries are built: the owned or rented
 * banner, the icon of a style, the label of a pack size and the quantity selector. An icon takes
 * its item either from a group option or from the selected item, and its lock, banner and picture
 * are all derived from that. The quantity selector passes every change through SetQuantity(),
 * which keeps number, label and listeners in step.
 */
#include "shop/store/checkout/choices/OptionEntries.h"

#include "core/strings/StringTable.h"
#include "core/util/MathHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/ItemLogic.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/card/ItemTexts.h"
#include "ui/look/ColorLogic.h"

void TopShopItemStatusBanner::Show(bool isOwned, bool isRented) {
  // An item that is both owned and rented is shown as owned.
  gameObject->SetActive(isOwned || isRented);
  ownedOrRentedLabel->SetText(StringTable::GetExpandedString(isOwned ? "zazurazOwned" : "Generic.Rental"));
  background->SetColor(isOwned ? ColorLogic::RedTransparent : ColorLogic::TopShopRent);
}

void TopShopSmallIconEntry::Init(const TopShopData& shopData, const ItemGroupItem& option, ItemLocks locks) {
  // Has to come first, because SetLocked() and SetImageVisuals() find the item through
  // ChoosenItem().
  groupItem = option;
  SetLocked(locks);
  // A wedge's icon stands for all lofts of its colour.
  if (!ItemLogic::IsWedge(*option.item)) SetOwnedOrRented(shopData, option.itemGuid);
  const auto* snack = dynamic_cast<const Item::Snack*>(option.item.get());
  // Ball effects are snacks too, but they are told apart by picture; other snacks show their
  // quantity or duration as text.
  if (!snack || snack->snackType == SnackType::ZuzuBallEffects) return SetImageVisuals();
  keyLabel->SetText(ItemTexts::Option(option.itemGroupKey));
  keyLabel->gameObject->SetActive(true);
}

void TopShopSmallIconEntry::Init(const TopShopData& shopData, ItemLocks locks) {
  currentItem = shopData.selectedItem;
  SetLocked(locks);
  SetOwnedOrRented(shopData, currentItem->id);
  SetImageVisuals();
}

void TopShopSmallIconEntry::SetLocked(ItemLocks locks) {
  const Item& item = *ChoosenItem();
  const bool isLocked =
      locks == ItemLocks::Shown && !ItemLogic::IsWedge(item) && !TopShopLogic::ItemWithinTierAndLevelLimits(item);
  lockedSection->SetActive(isLocked);
}

void TopShopSmallIconEntry::SetOwnedOrRented(const TopShopData& shopData, const Guid& id) {
  itemStatusBanner->Show(TopShopLogic::IsOwned(*shopData.selectedItem, id),
                         TopShopLogic::IsRented(*shopData.selectedItem, id));
}

void TopShopSmallIconEntry::SetImageVisuals() {
  ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(ChoosenItem()->imageSmall), iconTexture, ImageLoader::SetActive);
}
// Removes the load registered under the same pointer, so none is left for an entry that no longer
// exists.
void TopShopSmallIconEntry::Destroyed() { ImageLoader::Remove(this); }

void TopShopQuantityEntry::Init(const ItemGroupItem& option) { Show(option, option.itemGroupKey, ' '); }
void TopShopQuantityEntry::InitBallEffect(const ItemGroupItem& option) {
  const std::size_t dash = option.itemGroupKey.find('-');
  // Drops the name of the effect: "Comet-100_Shots" leaves "100_Shots", which Show() splits into
  // "100" and the translated "Shots". A key without a dash is used whole.
  Show(option, option.itemGroupKey.substr(dash == std::string::npos ? 0 : dash + 1), '_');
}

void TopShopQuantityEntry::Show(const ItemGroupItem& option, const std::string& amountAndUnit, char separator) {
  groupItem = option;
  const std::size_t split = amountAndUnit.find(separator);
  quantity->SetText(amountAndUnit.substr(0, split));
  // Without a separator the whole text is the quantity and the duration stays empty.
  duration->SetText(split == std::string::npos ? "" : ItemTexts::Translate(amountAndUnit.substr(split + 1)));
  price->SetText(ToText(option.price, "N0"));
}

void TopShopQuantityAmountEntry::Created() {
  lessButton->onClick.Add(this, [this](GameObject*) { WrapQuantity(-1); });
  moreButton->onClick.Add(this, [this](GameObject*) { WrapQuantity(1); });
}

void TopShopQuantityAmountEntry::InitWithMaxAmount(std::int32_t most) {
  maxQuantity = most;
  ResetQuantity();
}

void TopShopQuantityAmountEntry::ResetQuantity() {
  // The quantity starts at 0, so the first reset does raise the event. Later resets at 1 change
  // nothing and stay silent.
  if (selectedQuantity != 1) SetQuantity(1);
}
void TopShopQuantityAmountEntry::WrapQuantity(int step) {
  SetQuantity(MathHelper::WrapValue(selectedQuantity, maxQuantity, step));
}

void TopShopQuantityAmountEntry::SetQuantity(std::int32_t to) {
  // Stored before the event is raised, so a listener that calls SelectedQuantity() gets the new
  // number.
  selectedQuantity = to;
  quantity->SetText(ToText(to));
  OnQuantityChanged.Raise(to);
}
