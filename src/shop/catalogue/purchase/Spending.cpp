#include "shop/catalogue/purchase/Spending.h"

#include "core/commands/BaseCommand.h"
#include "core/terms/JexMembershipStatus.h"
#include "engine/data/Text.h"
#include "net/transport/Send.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/gear/PowerUpItem.h"
#include "state/player/BalanceMark.h"
#include "state/player/PlayerLogic.h"

namespace Spending {
static bool IsBought(const ClubItem& club) { return !club.isRental; }
static bool IsRented(const ClubItem& club) { return club.isRental && !club.IsExpiredRental(); }

// The returned proof is true once the player has more clubs of the item than at this call. They may have owned some
// clubs of a set before.
static Proof HasMoreClubs(const Item& item, bool (*isCounted)(const ClubItem&)) {
  const auto bundle = std::dynamic_pointer_cast<const ClubSetDef>(EquipmentDefRepository::Find(item.gameObjectId));
  const auto count = [isCounted, id = item.gameObjectId, members = Split(bundle ? bundle->itemList : "", ",")] {
    return std::ranges::count_if(PlayerLogic::CurrentPlayer()->clubItems, [&](const ClubItem& club) {
      const bool isMember = std::ranges::find(members, club.id) != members.end();
      const auto set = ClubLogic::GetClubSet(&club);
      return isCounted(club) && (isMember || club.id == id || (set && set->id == id));
    });
  };
  return [count, before = count()] { return count() > before; };
}

// The returned proof is true once the membership ends later than it does at this call. The player may already have it,
// and extend it.
static Proof HasMoreMembership(std::string id) {
  const auto end = [id = std::move(id)] {
    const auto& owned = PlayerLogic::CurrentPlayer()->powerUpItems;
    const auto found = std::ranges::find(owned, id, &PowerUpItem::id);
    return found == owned.end() ? DateTime() : found->expires.value_or(DateTime::Latest());
  };
  return [end, before = end()] { return end() > before; };
}

Proof HasBought(std::shared_ptr<const Item> item, std::int32_t price) {
  const auto powerUp = EquipmentDefRepository::Find<PowerUpDef>(item->gameObjectId);
  if (powerUp && powerUp->IsPremierMembership()) {
    // A lower membership starts only when the current one ends, and isn't in the player's data before.
    const bool waits = PlayerLogic::GetMembershipStatusFromString(powerUp->id) < PlayerLogic::CurrentMembershipStatus();
    return waits ? HasPaid(price) : HasMoreMembership(powerUp->id);
  }
  if (item->itemType != ItemType::Club && item->itemType != ItemType::Bundle) return HasPaid(price);
  return HasMoreClubs(*item, IsBought);
}
Proof HasRented(std::shared_ptr<const Item> item) { return HasMoreClubs(*item, IsRented); }

static std::int64_t BalanceOf(ItemCurrency currency) {
  const Player& player = *PlayerLogic::CurrentPlayer();
  return currency == ItemCurrency::Coins ? player.coins : player.credits;
}
Proof HasPaid(std::int32_t price, ItemCurrency currency) {
  return [=, before = BalanceOf(currency)] { return price > 0 && before - BalanceOf(currency) >= price; };
}

RoutineOf<bool> Pay(Ref<BaseCommand> flow, Ref<Request> order, Price price, SendOptions options) {
  const auto balance = BalanceMark::Now();
  if (!co_await Send(flow, order, options)) co_return false;
  const bool paysCoins = price.currency == ItemCurrency::Coins;
  if (price.amount) {
    if (paysCoins) {
      balance.SpendCoins(price.amount);
    } else {
      balance.SpendCredits(price.amount);
    }
  }
  co_return true;
}
}  // namespace Spending
