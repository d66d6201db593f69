#include "progression/levels/LevelUpOffers.h"

#include "engine/data/Text.h"
#include "shop/equipment/EquipmentDefRepository.h"

namespace LevelUpOffers {
bool ItemAvaliableOnMobile(const std::string& id) {
  const auto definition = EquipmentDefRepository::Find(id);
  if (!definition) return false;
  const std::string type = ToLower(definition->zazUrazData.objectType);
  return type != "bag" && type != "avatar" && !(type == "snack" && id.find("SPEED") != id.npos);
}

bool HasRentalItem(const std::vector<ItemDef>& list) {
  return std::ranges::count(list, DisplayMode::Rental, &ItemDef::mode) > 0;
}

static bool HasItemInDisplayList(const std::string& id, DisplayMode mode, const std::vector<ItemDef>& list) {
  return std::ranges::any_of(list, [&](const ItemDef& listed) { return listed.id == id && listed.mode == mode; });
}

static void Append(const std::vector<NewLevelMessage::Item>& items, DisplayMode mode, std::vector<ItemDef>& list) {
  for (const auto& [id] : items) {
    if (ItemAvaliableOnMobile(id) && !HasItemInDisplayList(id, mode, list)) list.push_back({id, mode});
  }
}

std::vector<ItemDef> BuildLevelItemList(const NewLevelMessage& message) {
  std::vector<ItemDef> list;
  if (!message.levelData) return list;
  const NewLevelMessage::LevelDef& level = message.levelData->level;
  Append(level.unlocks, DisplayMode::Unlock, list);
  Append(level.featured, DisplayMode::Feature, list);
  Append(level.rentals, DisplayMode::Rental, list);
  Append(level.coingear, DisplayMode::Rental, list);
  return list;
}

std::vector<ItemDef> BuildTierItemList(const NewTierMessage& message) {
  std::vector<ItemDef> list;
  if (message.tierData) Append(message.tierData->tier.unlocks, DisplayMode::Tier, list);
  return list;
}
}  // namespace LevelUpOffers
