/*
 * Equips balls and clubs by setting flags on the items that the player owns, and tells whether a
 * club is rented. EquipItem chooses by item type, and both kinds go through Equip, which differs
 * only in which equipped items must give way. The screens aren't notified here, so a caller that
 * needs that must raise PlayerUpdate itself.
 */
#include <algorithm>

#include "core/terms/ItemCategory.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Text.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentItem.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"

namespace PlayerLogic {
// `givesWay` returns whether the new item replaces an equipped one.
template <class Owned, class GivesWay>
static void Equip(std::vector<Owned>& owned, const std::string& id, const GivesWay& givesWay) {
  const auto wanted = std::ranges::find(owned, id, &Owned::id);
  // Leaves before anything is unequipped, so an unowned item doesn't cost the player the current
  // one.
  if (wanted == owned.end()) return;
  for (Owned& one : owned) {
    if (one.isEquipped && givesWay(one)) one.isEquipped = false;
  }
  // Set after the loop, because the loop also clears the wanted item if it was already equipped.
  wanted->isEquipped = true;
}

void EquipBall(const Item& ball) {
  const auto player = CurrentPlayer();
  // Every equipped ball gives way, so one ball set remains equipped.
  if (player) Equip(player->ballSetItems, ball.gameObjectId, [](const BallSetItem&) { return true; });
}
static std::string ClassOf(const std::string& clubId) {
  const auto def = EquipmentDefRepository::Find<ClubDef>(clubId);
  return def ? def->clubClass : "";
}
void EquipClub(const Item& club) {
  const auto player = CurrentPlayer();
  if (!player) return;
  // The first club of a set of irons stands for all of them.
  const std::string id = ReplaceAll(club.gameObjectId, "_IRON_SET", "_Iron3");
  const std::string clubClass = ClassOf(id);
  // Only clubs of the same class give way: a new driver replaces the old driver and leaves the
  // putter equipped.
  Equip(player->clubItems, id, [&](const ClubItem& other) { return ClassOf(other.id) == clubClass; });
}
void EquipItem(const Item& item) {
  if (item.itemType == ItemType::Ball) EquipBall(item);
  if (item.itemType == ItemType::Club) EquipClub(item);
}

bool ClubRentedByPlayer(const Item& item) {
  const auto& player = CurrentPlayer();
  if (!player || item.itemType != ItemType::Club) return false;
  const ClubItem* club = FindFirst(player->clubItems, &ClubItem::id, item.gameObjectId);
  return club && club->isRental && !club->isRentalExpired;
}
bool ClubSetRentedByPlayer(const ItemWrapper& set) {
  // An empty set, or one whose first entry has no item, isn't rented.
  return !set.itemSetItems.empty() && set.itemSetItems.front().item &&
         ClubRentedByPlayer(*set.itemSetItems.front().item);
}
}  // namespace PlayerLogic
