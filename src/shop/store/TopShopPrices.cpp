// What an item costs, and what a purchase changes before the server has said so.
#include <cmath>

#include "core/strings/LocalizationLogic.h"
#include "engine/data/Text.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "state/player/BalanceMark.h"
#include "state/player/PlayerLogic.h"

namespace TopShopLogic {
static std::int32_t Credits() {
  const auto& player = PlayerLogic::CurrentPlayer();
  return player ? player->credits : 0;
}
static std::int32_t DiscountedItemPrice(const ItemWrapper& wrapper) {
  const bool hasOneOption = wrapper.itemGroupItems.size() == 1;
  return PurchaseFlowLogic::GetDiscountedPrice(hasOneOption ? wrapper.itemGroupItems[0].price : wrapper.item->Price());
}
static std::int32_t RentForADay(std::int32_t price) {
  return std::int32_t(std::ceil(ZazUrazLogic::CalculateRentalPrice(float(price), ItemRentalDuration::Day1)));
}

bool HasEnoughCredits(std::int32_t price) { return Credits() >= price; }
bool CanAffordItem(const ItemWrapper& wrapper) {
  const Item& item = *wrapper.item;
  return item.IsCoinItem() ? PlayerLogic::HasEnoughCoins(item.coins) : HasEnoughCredits(DiscountedItemPrice(wrapper));
}
std::int32_t RentalPrice(const Item& item) { return item.IsCoinItem() ? item.coins : RentForADay(item.priceRetail); }
bool CanAffordToRentItem(const Item& item) {
  const std::int32_t price = RentalPrice(item);
  return item.IsCoinItem() ? PlayerLogic::HasEnoughCoins(price) : HasEnoughCredits(price);
}
std::int32_t RentalBalance(const Item& item) { return Credits() - RentForADay(item.price); }
std::int32_t PurchaseBalance(const Item& item) { return Credits() - item.price; }

std::string RentalExpiration(ItemRentalDuration rentalDuration) {
  return LocalizationLogic::ConvertRentalTimePeriod(rentalDuration, PlayerLogic::CurrentMembershipStatus());
}
double LongestRentalItemRemaining(const Item& item) {
  double longest = -1;
  for (const Item::Inventory& held : item.inventory) {
    if (held.rentalSecondsRemaining > 0) longest = std::max(longest, held.rentalSecondsRemaining);
  }
  const double elapsed = (DateTime::UtcNow() - item.ReferenceDate()).TotalSeconds();
  return item.inventory.empty() || elapsed <= 0 ? -1 : longest - elapsed;
}

void AddItemToInventory(const Item& bought, const Guid& purchaseId) {
  if (bought.itemType != ItemType::Gear && bought.itemType != ItemType::Snack) PlayerLogic::AddOwnedItem(purchaseId);
}

static ClubItem* FindClub(Player& player, std::string_view id) {
  const auto found = std::ranges::find(player.clubItems, id, &ClubItem::id);
  return found == player.clubItems.end() ? nullptr : &*found;
}

// The price of an ordinary purchase for credits is left to the server's own report.
void UpdatePlayerBalance(const TopShopData& shopData, const BalanceMark& balance) {
  const std::shared_ptr<Player> player = PlayerLogic::CurrentPlayer();
  if (!player || !shopData.selectedItem) return;
  const Item& item = *shopData.selectedItem;

  std::int32_t credits = 0, coins = item.IsCoinItem() ? item.coins : 0;
  ClubItem* club = FindClub(*player, item.gameObjectId);
  if (!club && ClubLogic::IsClubSetRented(item.name)) {
    if (const ClubItem* first = ClubLogic::GetFirstRentalSetItem(item.name)) club = FindClub(*player, first->id);
    if (!club) credits = shopData.CurrentPurchaseItem()->Price();
  }
  if (club && club->HasRentalDiscount()) {
    club->isRental = false;
    club->isRentalExpired = true;
    credits = PurchaseFlowLogic::GetRentalClubPrice(*club);
    coins = 0;
  }

  // The mark tells the screens of a change that it makes; the update is announced once either way.
  const auto before = std::pair(player->credits, player->coins);
  if (credits > 0) balance.SpendCredits(credits);
  if (coins > 0) balance.SpendCoins(coins);
  if (before == std::pair(player->credits, player->coins)) player->PlayerUpdate();
  player->onInventory.Raise();
}

std::vector<ItemGroupItem>& SortByPrice(std::vector<ItemGroupItem>& groupItems) {
  std::ranges::sort(groupItems, {}, [](const ItemGroupItem& option) {
    return std::tuple(option.price, option.sortOrder, option.item ? ToLower(option.item->name) : "");
  });
  return groupItems;
}
}  // namespace TopShopLogic
