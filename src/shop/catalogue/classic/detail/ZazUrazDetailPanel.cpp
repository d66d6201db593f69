/*
 * Chooses which detail view fits the current shelf and selected item, and keeps the title, swap
 * button and discount countdown around it up to date. `RefreshLabels` starts or stops the
 * countdown, and `Update` then runs it from frame to frame until the deadline passes. The
 * selection is read from `ZazUrazLogic` on each call, so these methods follow a changed item
 * without being told.
 */
#include "shop/catalogue/classic/detail/ZazUrazDetailPanel.h"

#include "core/strings/StringTable.h"
#include "core/util/MathHelper.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/catalogue/classic/ClassicStore.h"
#include "shop/equipment/ClubLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateZazUrazDetailPanel, ZazUrazDetailPanel, "ClassicStore/ZazUrazDetailPanel", BaseWidth)
PANEL(CreateZazUrazWrapperPanel, ZazUrazDetailsWrapperPanel, "ClassicStore/ZazUrazDetailsWrapperPanel", BaseWidth)

void ZazUrazDetailsWrapperPanel::Created() {
  // Exactly one of the two wrappers is active from here on, and `CreateClickListener` relies on
  // that to pick the close button the player can see.
  smallWrapper->SetActive(MathHelper::DoWeNeedBiggerPanels());
  largeWrapper->SetActive(!smallWrapper->IsActive());
}

Ref<ClickListener> ZazUrazDetailsWrapperPanel::CreateClickListener() const {
  return ListenTo(smallWrapper->IsActive() ? closeButtonSmallWrapper : closeButtonLargeWrapper);
}

// The Brands shelf mixes item types, so there the type decides: a ball gets `ballsView`, just as
// on the Balls shelf. Brand items other than snacks, balls and clubs get null. Coin gear shows
// clubs in `clubsView` and all else in `clubSetsView`.
ZazUrazDetailViewPanel* ZazUrazDetailPanel::GetDetailPanel() const {
  using ClassicStore::Department;
  const auto& item = *ZazUrazLogic::selectedItem;
  const ItemType type = item ? item->itemType : ItemType::None;
  const auto isIn = [&](Department department, ItemType amongBrands) {
    const Department current = ZazUrazLogic::currentShelf->department;
    return current == department || (current == Department::Brands && type == amongBrands);
  };
  if (isIn(Department::Accessories, ItemType::Snack)) return accessoriesView;
  if (isIn(Department::Balls, ItemType::Ball)) return ballsView;
  if (isIn(Department::Clubs, ItemType::Club)) return clubsView;
  switch (ZazUrazLogic::currentShelf->department) {
    case Department::Apparel: return gearView;
    case Department::ClubSets: return clubSetsView;
    case Department::CoinGear:
      if (type == ItemType::Club) return clubsView;
      return clubSetsView;
    default: return nullptr;
  }
}

// A null view matches none of the children, so all of them are hidden.
void ZazUrazDetailPanel::ShowOnly(const ZazUrazDetailViewPanel* view) {
  for (auto* other : gameObject->FindAllInChildren<ZazUrazDetailViewPanel>(GameObject::Search::All)) {
    other->Activate(other == view);
  }
}

void ZazUrazDetailPanel::RefreshLabels() {
  const auto& previous = *ZazUrazLogic::previousItem;
  // Swapping back is offered only if the current filter still lets the previous item through.
  swapButton->gameObject->SetActive(previous && !ClassicStore::IsFilteredOut(*previous));
  panelTitle->SetText(ZazUrazLogic::PanelTitle());
  if (!*ZazUrazLogic::selectedItem) return;
  itemName->SetText((*ZazUrazLogic::selectedItem)->name);
  UpdateDiscountHeader();
}

void ZazUrazDetailPanel::RefreshPanel() {
  ZazUrazDetailViewPanel* const view = GetDetailPanel();
  // Until its data has arrived, a view has nothing to rebuild from, and `OnItemData` will complete
  // it anyway.
  if (view && view->HasItem()) view->Refresh();
}

void ZazUrazDetailPanel::Cancelled() {
  if (ZazUrazDetailViewPanel* view = GetDetailPanel()) view->ActivateButtons();
}

// ---- Display over another screen
bool ZazUrazDetailPanel::ShowStandardPanelOnly() {
  for (const auto& part : expandedSection) part->SetActive(false);
  closeButton->gameObject->SetActive(true);
  return MathHelper::DoWeNeedBiggerPanels();
}

void ZazUrazDetailPanel::HideDetailsSubsections(bool hide) {
  header->SetActive(!hide);
  standardSection->SetActive(!hide);
}

void ZazUrazDetailPanel::UpdateAnchor(int yOffset) { bottomWidget->SetAnchorOffset(Side::Bottom, yOffset); }

Ref<ClickListener> ZazUrazDetailPanel::CreateClickListener() const { return ListenTo(closeButton); }

// ---- Discount on a rented club
void ZazUrazDetailPanel::UpdateDiscountHeader() {
  // Needs a selected item, which `RefreshLabels` has checked.
  const Item& item = **ZazUrazLogic::selectedItem;
  const bool canBeBought = item.itemType == ItemType::Club && !PlayerLogic::OwnedByPlayer(item.id);
  const auto price = canBeBought ? PurchaseFlowLogic::FindPriceToKeep(item) : std::nullopt;
  if (!price) return DisableDiscountHeader();
  // The discount outlasts the rental: if it expires at 12:00 and the discount lasts 3600 seconds,
  // the countdown ends at 13:00.
  discountItemExpireTime = PurchaseFlowLogic::FindPlayersClub(item)->rentalExpiration +
                           TimeSpan::FromSeconds(*PurchaseFlowLogic::rentalPurchaseDiscountSeconds);
  headerDiscount->SetActive(true);
  clubsView->SetDiscountedPrice(price);
}

void ZazUrazDetailPanel::DisableDiscountHeader() {
  headerDiscount->SetActive(false);
  clubsView->SetDiscountedPrice(std::nullopt);
}

void ZazUrazDetailPanel::Update() {
  // The active header doubles as the sign that a countdown is running and `discountItemExpireTime`
  // is set.
  if (!headerDiscount->IsActive()) return;
  const TimeSpan left = discountItemExpireTime - DateTime::UtcNow();
  if (left > TimeSpan()) {
    discountLabel->SetText(StringTable::GetFormattedString("rentalNotice.ZazUrazHeader",
                                                           std::to_string(*PurchaseFlowLogic::rentalPurchaseDiscount),
                                                           ClubLogic::ExpiredTimerFormat(left)));
    return;
  }
  const auto& item = *ZazUrazLogic::selectedItem;
  // The deadline has been reached; exactly zero time left counts too. The club is marked before
  // the view is rebuilt and listeners are told, so that they find the new state. Hiding the header
  // keeps this part from running again in the next frame.
  if (ClubItem* club = item ? PurchaseFlowLogic::FindPlayersClub(*item) : nullptr) club->isRentalExpired = true;
  DisableDiscountHeader();
  RefreshPanel();
  ZazUrazLogic::OnRentalItemUpdate->Raise();
}
