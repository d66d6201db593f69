// Prices, and the client's own updates after a purchase.
#include "core/strings/LocalizationLogic.h"
#include "engine/data/Text.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/catalogue/ShopOption.h"
#include "shop/store/TopShopLogic.h"
#include "state/player/BalanceMark.h"
#include "state/player/PlayerLogic.h"

namespace TopShopLogic {
// Without a player the balance counts as 0, so only a price of 0 or less can be paid.
static std::int32_t Credits() {
  const auto& player = PlayerLogic::CurrentPlayer();
  return player ? player->credits : 0;
}

bool HasEnoughCredits(std::int32_t price) { return Credits() >= price; }
// The currency follows the item: the same number is compared with coins for a coin item and with
// credits for any other. The aisle only selects the price.
bool CanAfford(const ShopOption& chosen, CheckoutAisle aisle) {
  const std::int32_t price = chosen.PriceIn(aisle);
  return chosen.item->IsCoinItem() ? PlayerLogic::HasEnoughCoins(price) : HasEnoughCredits(price);
}

std::string RentalExpiration(ItemRentalDuration rentalDuration) {
  return LocalizationLogic::ConvertRentalTimePeriod(rentalDuration, PlayerLogic::CurrentMembershipStatus());
}
// The stored seconds were valid at the item's reference date, so the time since then is
// subtracted. With rentals of 3600 and 7200 seconds and a reference date 600 seconds ago, 6600
// remain. Purchases hold 0 and are skipped; if nothing is rented, the start value of -1 keeps the
// result below zero.
double LongestRentalItemRemaining(const Item& item) {
  double longest = -1;
  for (const Item::Inventory& held : item.inventory) {
    if (held.rentalSecondsRemaining > 0) longest = std::max(longest, held.rentalSecondsRemaining);
  }
  const double elapsed = (DateTime::UtcNow() - item.ReferenceDate()).TotalSeconds();
  return item.inventory.empty() || elapsed <= 0 ? -1 : longest - elapsed;
}

void AddItemToInventory(const Item& bought, const Guid& purchaseId) {
  // Gear and snacks are not entered in the list of owned items.
  if (bought.itemType != ItemType::Gear && bought.itemType != ItemType::Snack) PlayerLogic::AddOwnedItem(purchaseId);
}

// The price of an ordinary purchase for credits is left to the server's own report.
void UpdatePlayerBalance(const ShopOption& bought, std::int32_t price, const BalanceMark& balance) {
  // Holds its own share of the player, who thus stays alive while the listeners below run.
  const std::shared_ptr<Player> player = PlayerLogic::CurrentPlayer();
  if (!player) return;
  // Must be taken before any spending, as the comparison below uses it to see whether `balance`
  // changed anything. If credits go from 500 to 300, no second update is announced.
  const auto before = std::pair(player->credits, player->coins);
  ClubItem* rented = PurchaseFlowLogic::FindDiscountedClub(*bought.item);
  // A club bought at the discount after its rental ends that rental and is paid in credits. This
  // is tested before the coin case, so it applies first.
  if (rented) {
    PurchaseFlowLogic::EndRental(rented);
    balance.SpendCredits(price);
  } else if (bought.item->IsCoinItem()) {
    balance.SpendCoins(price);
  }
  // A change made through `balance` announces the update itself; otherwise it is announced here.
  if (before == std::pair(player->credits, player->coins)) player->PlayerUpdate();
  // Raised after every purchase, even if the balance stayed the same, because the items may have
  // changed.
  player->onInventory.Raise();
}

std::vector<ItemGroupItem>& SortByPrice(std::vector<ItemGroupItem>& groupItems) {
  // Equal prices are ordered by sort order, then by name regardless of case. An option without an
  // item sorts as if its name were empty. The caller's vector itself is reordered and returned.
  std::ranges::sort(groupItems, {}, [](const ItemGroupItem& option) {
    return std::tuple(option.price, option.sortOrder, option.item ? ToLower(option.item->name) : "");
  });
  return groupItems;
}
}  // namespace TopShopLogic
