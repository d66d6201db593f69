/*
 * Looks up an owned power-up's definition by id and derives from it whether the item goes once
 * expired.
 */
#include "shop/gear/PowerUpItem.h"

#include "shop/equipment/EquipmentDefRepository.h"

std::shared_ptr<const PowerUpDef> PowerUpItem::Def() const { return EquipmentDefRepository::Find<PowerUpDef>(id); }

bool PowerUpItem::ShouldRemoveWhenExpired() const {
  const auto def = Def();
  // An expired item without a definition is removed too.
  return !def || !def->IsPremierMembership();
}
