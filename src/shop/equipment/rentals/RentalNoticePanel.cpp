/*
 * Fills a notice about rented clubs and translates clicks on it into actions. UpdateRentalPanel
 * comes first: the optional parts that the template has decide whether it builds a list or fills
 * the one fixed entry, and both ways set entryList. SetPrices, CreateClickListener, FindEntry and
 * OnTimeOver then work on entryList without knowing which template is shown.
 */
#include "shop/equipment/rentals/RentalNoticePanel.h"

#include "core/strings/StringTable.h"
#include "shop/equipment/ClubLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateRentalSingleModalPanel, RentalNoticePanel, "EquipmentRentalSingleModalPanel", BaseWidth)
PANEL(CreateRentalMultiModalPanel, RentalNoticePanel, "EquipmentRentalMultiModalPanel", BaseWidth)

void RentalNoticePanel::UpdateRentalPanel(RentalRules::Mode mode, const std::vector<ClubItem>& clubs,
                                          const ItemList* storeItems) {
  if (entryPrefab) ShowList(mode, clubs, storeItems);
  if (singleEntryObject && !clubs.empty()) ShowSingle(mode, clubs.front(), storeItems);
  SetTitle(mode, clubs.size() > 1);
  lastChanceParent->SetActive(mode == RentalRules::Mode::ExpiredDiscountedClubs);
}

void RentalNoticePanel::ShowList(RentalRules::Mode mode, const std::vector<ClubItem>& clubs,
                                 const ItemList* storeItems) {
  using enum RentalRules::Mode;
  // Takes the old rows out of entryList before destroying them, so that a repeated update starts
  // from an empty list and keeps no destroyed rows.
  for (const auto& entry : std::exchange(entryList, {})) entry->gameObject->Destroy();
  for (const ClubItem& club : clubs) {
    entryList.push_back(Instantiate(entryPrefab, grid));
    entryList.back()->InitRentalEntry(club, mode, RentalNoticeEntry::Count::Multiple,
                                      ClubLogic::IsCoinItem(&club, storeItems));
    entryList.back()->onTimeOver.Add(this, &RentalNoticePanel::OnTimeOver);
  }
  // No mode appears in two of these conditions, so at most one group of buttons is shown.
  // RentalExpiring and ExpiredDiscountedClubs share the last one.
  groupRemoveAndBuyAllParent->SetActive(mode == EquippedRentalsExpired);
  groupEquipBuyEquipAllParent->SetActive(mode == RentalNotEquipped);
  groupBuyAllButtonParent->SetActive(mode == RentalExpiring || mode == ExpiredDiscountedClubs);
}

void RentalNoticePanel::ShowSingle(RentalRules::Mode mode, const ClubItem& club, const ItemList* storeItems) {
  // A list of one lets the methods for prices, clicks and time treat both templates alike.
  entryList = {singleEntryObject};
  singleEntryObject->InitRentalEntry(club, mode, RentalNoticeEntry::Count::Single,
                                     ClubLogic::IsCoinItem(&club, storeItems));
  singleEntryObject->onTimeOver.Add(this, &RentalNoticePanel::OnTimeOver);
  // In the other modes the rental has already ended, so there is nothing to count down to.
  const bool isRunning = mode == RentalRules::Mode::RentalExpiring || mode == RentalRules::Mode::RentalNotEquipped;
  timerParent->SetActive(isRunning);
  if (!isRunning) return;
  // Attached before the timer starts, so that a completion raised during the start would still
  // reach the entry.
  bannerTimer->onTimerComplete.Add(this, [this] { singleEntryObject->OnTimerComplete(); });
  bannerTimer->InitAndStartTimer(club.rentalExpiration);
}

// Changes the title to that of expired rentals, unless there are discounts left.
void RentalNoticePanel::OnTimeOver() {
  const auto hasDiscount = [](const auto& entry) { return entry->itemReference.HasRentalDiscount(); };
  // The banner is active for ExpiredDiscountedClubs only, so in the other modes the first row that
  // runs out changes the title. With two discounted rows, nothing changes as long as
  // HasRentalDiscount holds for one of them.
  const bool isLastChance = lastChanceParent->IsActive() && std::ranges::any_of(entryList, hasDiscount);
  lastChanceParent->SetActive(isLastChance);
  if (!isLastChance) SetTitle(RentalRules::Mode::EquippedRentalsExpired, entryList.size() > 1);
  onTimeOver.Raise();
}

void RentalNoticePanel::SetTitle(RentalRules::Mode mode, bool isMultiple) {
  // The rows follow the order of RentalRules::Mode without None, and the second column is the
  // plural. RentalExpiring is 3, so several clubs read keys[2][1], the title for rentals that
  // expire soon. A new mode needs a row at the same position; None would give index -1 and leaves
  // the title alone.
  static constexpr const char* keys[][2] = {
      {"rentalNotice.ExpiredRentalTitle", "rentalNotice.ExpiredRentalsTitle"},
      {"rentalNotice.NotEquippedRentalsTitle", "rentalNotice.NotEquippedRentalsTitle"},
      {"rentalNotice.ExpireSoonRentalTitle", "rentalNotice.ExpireSoonRentalsTitle"},
      {"rentalNotice.DiscountExpiringSoon", "rentalNotice.DiscountsExpiringSoon"}};
  if (mode != RentalRules::Mode::None) title->SetText(StringTable::GetString(keys[int(mode) - 1][isMultiple]));
}

// Clubs that are rented for coins have no price in credits. If there are no others, the buttons for a purchase are
// hidden.
void RentalNoticePanel::SetPrices(const RentalRules::Totals& totals) {
  // The total stands for the whole group of parts used below, which are not tested one by one.
  if (!total) return;
  total->Show(totals);
  const bool hasPrice = totals.price > 0;
  totalParent->SetActive(hasPrice);
  buyAndEquipAllButton->gameObject->SetActive(hasPrice);
  for (Button* button : buyAllButtons) button->gameObject->SetActive(hasPrice);
  // Depends on the rentals and not on the price: one club that can still be equipped is enough.
  // HasRunOut reads the player's records, because the entry holds its own copy of the club.
  equipAllButton->gameObject->SetActive(std::ranges::any_of(entryList, [](const auto& entry) {
    return !RentalRules::HasRunOut(RentalRules::CatalogueIdOf(entry->itemReference));
  }));
}

// Covers the rows that exist at this moment. After another UpdateRentalPanel of a list, a new
// listener is needed.
Ref<ClickListener> RentalNoticePanel::CreateClickListener() const {
  const auto clicks = ListenTo(exitButton, buyAndEquipAllButton, removeAllButton, equipAllButton);
  for (Button* button : viewAllOffersButtons) clicks->Attach(button);
  for (Button* button : buyAllButtons) clicks->Attach(button);
  for (const auto& entry : entryList) clicks->Append(entry->GetClickListener());
  return clicks;
}

RentalNoticePanel::Action RentalNoticePanel::ActionOf(const GameObject* clicked) const {
  // The null test is needed for optional buttons that the template lacks.
  const auto isClicked = [clicked](const Button* button) { return button && button->gameObject == clicked; };
  if (isClicked(exitButton)) return Action::Exit;
  if (std::ranges::any_of(viewAllOffersButtons, isClicked)) return Action::MyOffers;
  if (isClicked(buyAndEquipAllButton)) return Action::BuyAndEquipAll;
  if (std::ranges::any_of(buyAllButtons, isClicked)) return Action::BuyAll;
  if (isClicked(equipAllButton)) return Action::EquipAll;
  return isClicked(removeAllButton) ? Action::RemoveAll : Action::None;
}

// Compares the club's own id, not that of its set, so another club of the same set isn't found and
// gives null. The next update of a list destroys the returned row.
RentalNoticeEntry* RentalNoticePanel::FindEntry(const ClubItem& club) const {
  for (const auto& entry : entryList) {
    if (entry->itemReference.id == club.id) return entry;
  }
  return nullptr;
}
