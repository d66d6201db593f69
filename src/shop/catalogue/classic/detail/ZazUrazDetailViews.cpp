/*
 * Fills the detail view of the selected shop item, with a panel for each kind: clubs, club sets,
 * apparel, items with options, balls and accessories. The fields come from `itemWrapper` in
 * SetItemData, or from `item` where Init can already show something. What the player is about to
 * buy goes into the shared `ZazUrazLogic::purchaseItem`, which SetSelectedItem replaces with a
 * new, smaller wrapper. In the panels with options, SetSelectedItem opens a picker first if a
 * choice is still needed, and Offer then stores the item with that one option.
 */
#include "shop/catalogue/classic/detail/ZazUrazDetailViews.h"

#include "avatar/wardrobe/entries/ApparelRarityEntry.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "play/texts/UnitHelper.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/PanelLogic.h"

// `format` affects only the label. The bar gets a fraction of the range, so 7.5 is written as a
// number and fills the bar to 0.75.
void ZazUrazStatistic::Show(float value, std::string_view format) {
  valueLabel->SetText(ToText(value, format));
  slider->SetValue(SliderValueClamped(value));
}

// ---- Clubs
void ZazUrazDetailViewClubsPanel::SetItemData() {
  // The cast gives null for an item that isn't a club, and the fields then keep their old content.
  if (const auto* club = dynamic_cast<const Item::Club*>(itemWrapper->item.get())) UpdateClubFields(*club);
}

void ZazUrazDetailViewClubsPanel::UpdateClubFields(const ClubStats& club) {
  // Putters have their own group of widgets. The two groups are switched as a whole, and only the
  // visible one is filled.
  const bool isPutter = club.clubType == "P";
  putterSpecs->SetActive(isPutter);
  normalClubSpecs->SetActive(!isPutter);
  if (isPutter) {
    meterSpeedPutter->Show(club.meterSpeed, "");
    precisionPutter->Show(club.precision);
    forgivenessPutter->Show(club.forgiveness);
    balancePutter->Show(club.balance);
    return;
  }
  avgDist->SetText(UnitHelper::GetDistanceAvg(club.distance));
  trajectory->SetText(club.trajectory);
  precision->Show(club.precision);
  forgiveness->Show(club.forgiveness);
  shotShaping->Show(club.shotShaping);
  spin->Show(club.spin);
  meterSpeed->Show(club.meterSpeed);
}

void ZazUrazDetailViewClubsPanel::SetDiscountedPrice(std::optional<std::int32_t> discounted) {
  // Comes before the check for an item, so the crossed-out price is shown or hidden even when
  // there is no item to take a price from.
  priceCutOff->gameObject->SetActive(discounted.has_value());
  if (!item) return;
  const std::int32_t fullPrice = PurchaseFlowLogic::GetFullPrice(*item);
  priceCutOff->SetText(ToText(fullPrice, "N0"));
  // With a full price of 100 and a discounted price of 80, the crossed-out label reads 100 and
  // this one 80. Without a discount this one reads 100.
  price->SetText(ToText(discounted.value_or(fullPrice), "N0"));
}

// ---- Sets
void ZazUrazDetailViewClubSetPanel::SetItemData() {
  // Rows from an earlier call have to go, or the clubs of this set would be added below them.
  for (const auto& row : clubsInSet->Children()) row->Destroy();
  std::int64_t sum = 0;
  for (const ItemSetItem& member : itemWrapper->itemSetItems) {
    // A member without an item gets no row and adds nothing to the sum.
    if (!member.item) continue;
    const auto row = Instantiate(clubInSetPrefab, clubsInSet);
    row->FindChild("Name")->Find<Label>()->SetText(member.item->name);
    row->FindChild("Price")->Find<Label>()->SetText(ToText(member.item->price, "N0"));
    sum += member.item->price;
  }
  purchasedSeparatelyCost->SetText(ToText(sum, "N0"));
}

// ---- Apparel
void ZazUrazDetailViewGearPanel::Init() {
  ZazUrazDetailViewPanel::Init();
  // Stays hidden until SetItemData shows it again.
  purchaseInformationParent->SetActive(false);
  const bool isSoldOut = GearLogic::IsSoldOutGear(*item);
  soldOutSection->SetActive(isSoldOut);
  // Being sold out takes precedence, so this overlay and the sold-out section are never shown
  // together.
  apparelOverlaySection->SetActive(item->isLimitedApparelItem && !isSoldOut);
  for (const auto& badge : rarityLocator->Children()) badge->Destroy();
  if (item->isLimitedApparelItem) ShowLimitedApparel();
}

// The store's catalogue has no data about limited apparel, so the view doesn't wait for any.
void ZazUrazDetailViewGearPanel::ShowLimitedApparel() {
  // Without a gear definition for this path there is simply no rarity badge.
  if (const GearDef* gear = GearLogic::GearDefFor(item->pathName)) {
    Instantiate<ApparelRarityEntry>(ApparelRarityEntry::templateName, rarityLocator)->Init(gear->itemRarity);
  }
  itemsLeftCount->SetText(std::to_string(item->itemsRemaining));
  if (item->itemsRemaining < 1) price->SetText("-");
  // The wrapper is built here from the item alone. SetSelectedItem reads `itemWrapper`, so it has
  // to come after this call.
  OnItemData(std::make_shared<ItemWrapper>(ItemWrapper{.item = item}), nullptr);
  SetSelectedItem();
}

// Stores a new wrapper that holds just the item. If there is none, `purchaseItem` keeps its
// earlier value and the result is false.
bool ZazUrazDetailViewGearPanel::SetSelectedItem() {
  if (HasItem()) *ZazUrazLogic::purchaseItem = std::make_shared<ItemWrapper>(ItemWrapper{.item = itemWrapper->item});
  return HasItem();
}

// ---- Items with options
void ZazUrazDetailViewOptionsPanel::Created() {
  ZazUrazDetailViewPanel::Created();
  optionButton->onClick.Add(this, [this](GameObject*) { OpenPicker(); });
}

void ZazUrazDetailViewOptionsPanel::Disabled() { PanelLogic::DestroyPanel(picker); }

void ZazUrazDetailViewOptionsPanel::Init() {
  ZazUrazDetailViewPanel::Init();
  PanelLogic::DestroyPanel(picker);
  // A choice belongs to one item. If it were kept, SetSelectedItem would offer an option of the
  // item shown before.
  chosen.reset();
  optionButton->SetEnabled(false);
  // Wraps the text that the label already holds, so a second run without a new price in between
  // would nest the wording.
  price->SetText(StringTable::GetFormattedString("zazUraz.from", price->Text()));
}

void ZazUrazDetailViewOptionsPanel::SetItemData() {
  // Bags are labelled by colour even in a view of another kind.
  const bool isByColor = kind == ZazUrazOptionKind::Color || item->itemType == ItemType::Bag;
  optionLabel->SetText(isByColor ? StringTable::GetString("zazUraz.selectcolor")
                                 : ZazUrazLogic::GetSnackZazUrazText(itemWrapper.get()));
  optionButton->gameObject->SetActive(!itemWrapper->itemGroupItems.empty());
  optionButton->SetEnabled(true);
  // A single option needs no question. Choosing it here also lets SetSelectedItem go ahead without
  // the picker.
  if (itemWrapper->itemGroupItems.size() == 1) Choose(0);
}

void ZazUrazDetailViewOptionsPanel::OpenPicker() {
  // `picker` doubles as the sign that a choice is in progress, so a second press does nothing.
  // Opening it again relies on the reference testing false once the panel is destroyed.
  if (!picker) StartRoutine(AskForOption());
}

Routine ZazUrazDetailViewOptionsPanel::AskForOption() {
  picker = Own(CreateZazUrazOptionPicker());
  // The picker may sort the options inside this shared wrapper. The index fits the sorted list,
  // which is the one that Choose reads.
  const auto index = co_await picker->Pick(itemWrapper, kind);
  picker->Destroy();
  // Read and cleared before the check for a cancelled choice. Otherwise the request would linger
  // and open the purchase panel after some later choice.
  const bool isPurchaseWaiting = std::exchange(showPurchaseAfterChoice, false);
  if (!index) co_return;
  Choose(*index);
  if (isPurchaseWaiting) ShowPurchasePanel();
}

void ZazUrazDetailViewOptionsPanel::Choose(std::size_t index) {
  // `index` must be within the list. The option is copied, so a later sort of the list can't
  // change what was chosen.
  chosen = itemWrapper->itemGroupItems[index];
  price->SetText(ToText(chosen->price, "N0"));
  optionLabel->SetText(chosen->itemGroupKey);
  // Snacks keep their picture whichever option is chosen, as do options without an item.
  if (chosen->item && item->itemType != ItemType::Snack) {
    ShowPicture(MediaProvider::GetZazUrazUrl(chosen->item->imageLarge));
  }
}

// Returns true only if `purchaseItem` was set. If a choice is still missing, it opens the picker
// and returns false, so the caller has to ask again after the choice.
bool ZazUrazDetailViewOptionsPanel::SetSelectedItem() {
  if (!HasItem()) return false;
  if (!chosen && !itemWrapper->itemGroupItems.empty()) {
    OpenPicker();
    return false;
  }
  Offer(chosen ? &*chosen : nullptr);
  return true;
}

void ZazUrazDetailViewOptionsPanel::Offer(const ItemGroupItem* option) const {
  // A new wrapper leaves the full list in `itemWrapper` for another choice. The one offered holds
  // one option, or none if `option` is null.
  const auto wanted = std::make_shared<ItemWrapper>(ItemWrapper{.item = itemWrapper->item});
  if (option) wanted->itemGroupItems = {*option};
  *ZazUrazLogic::purchaseItem = wanted;
}

// ---- Balls
void ZazUrazDetailViewBallsPanel::Init() {
  ZazUrazDetailViewOptionsPanel::Init();
  // The statistics are part of `item` itself, so they can be shown before SetItemData runs.
  if (const auto* ball = dynamic_cast<const Item::Ball*>(item.get())) UpdateBallFields(*ball);
}

void ZazUrazDetailViewBallsPanel::UpdateBallFields(const BallStats& ball) {
  distance->Show(ball.distance);
  spin->Show(ball.spin);
  feel->Show(ball.feel);
  durability->Show(ball.durability);
}

// ---- Accessories
bool ZazUrazDetailViewAccessoriesPanel::IsLevelUpItem() const {
  return ZazUrazLogic::IsSnack(itemWrapper->item.get(), SnackType::LevelUp);
}

void ZazUrazDetailViewAccessoriesPanel::SetItemData() {
  purchaseInformationParent->SetActive(!IsBuyingLocked());
  if (!IsLevelUpItem()) return ZazUrazDetailViewOptionsPanel::SetItemData();
  optionButton->gameObject->SetActive(false);
  // Without a `groupItem` there is no price for the player's level, and IsBuyingLocked has already
  // hidden the purchase section.
  if (groupItem) {
    level->SetText(std::to_string(PlayerLogic::CurrentPlayer()->level));
    price->SetText(ToText(groupItem->price, "N0"));
  }
  // Offered as soon as the data is there, since no choice will follow. It replaces any earlier
  // `purchaseItem`.
  Offer(groupItem.get());
}

bool ZazUrazDetailViewAccessoriesPanel::SetSelectedItem() {
  // HasItem is tested first because IsLevelUpItem reads through `itemWrapper`.
  if (!HasItem() || !IsLevelUpItem()) return ZazUrazDetailViewOptionsPanel::SetSelectedItem();
  Offer(groupItem.get());
  return true;
}
