#include "shop/catalogue/purchase/Spending.h"

#include "shop/catalogue/Item.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/equipment/rentals/RentalRules.h"
#include "state/player/PlayerLogic.h"

namespace Spending {
// The player's, in a set any of them.
static const ClubItem* FindClub(const Item& item) {
  const auto& clubs = PlayerLogic::CurrentPlayer()->clubItems;
  const auto found = std::ranges::find_if(clubs, [&](const ClubItem& club) {
    return club.id == item.gameObjectId || RentalRules::CatalogueIdOf(club) == item.gameObjectId;
  });
  return found == clubs.end() ? nullptr : &*found;
}

Proof HasBought(std::shared_ptr<const Item> item, std::int32_t price) {
  if (item->itemType != ItemType::Club && item->itemType != ItemType::Bundle) return HasPaid(price);
  return [item] {
    const ClubItem* club = FindClub(*item);
    return club && !club->isRental;
  };
}
Proof HasRented(std::shared_ptr<const Item> item) {
  return [item] {
    const ClubItem* club = FindClub(*item);
    return club && club->isRental && !club->IsExpiredRental();
  };
}

static std::int64_t BalanceOf(ItemCurrency currency) {
  const Player& player = *PlayerLogic::CurrentPlayer();
  return currency == ItemCurrency::Coins ? player.coins : player.credits;
}
Proof HasPaid(std::int32_t price, ItemCurrency currency) {
  return [=, before = BalanceOf(currency)] { return price > 0 && before - BalanceOf(currency) >= price; };
}
}  // namespace Spending
