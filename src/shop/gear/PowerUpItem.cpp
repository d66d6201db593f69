#include "shop/gear/PowerUpItem.h"

#include "shop/equipment/EquipmentDefRepository.h"

std::shared_ptr<const PowerUpDef> PowerUpItem::Def() const { return EquipmentDefRepository::Find<PowerUpDef>(id); }

namespace PowerUpLogic {
std::vector<PowerUpItem> CreatePowerUpItems(const std::vector<PowerUpItemData>& data) {
  std::vector<PowerUpItem> items;
  for (const PowerUpItemData& one : data) {
    PowerUpItem& item = items.emplace_back();
    item.id = one.id;
    item.shotsLeft = one.shotsLeft;
    item.expires = one.expires;
    if (!one.premierMembershipData) continue;
    item.overrideIconUrl = one.gameDisplay.iconUrlRelative;
    item.gracePeriod = one.premierMembershipData->gracePeriod;
  }
  return items;
}
}  // namespace PowerUpLogic
