#include "shop/gear/PowerUpItem.h"

#include "engine/data/Text.h"
#include "shop/catalogue/ZazUrazLogic.h"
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

std::shared_ptr<const PowerUpDef> GetBallEffect(std::string_view code, int count) {
  for (const auto& def : EquipmentDefRepository::FindAll<PowerUpDef>()) {
    const bool isEffect = def->zazUrazData.isEnabled && def->ballEffectData;
    if (isEffect && EqualsIgnoringCase(def->ballEffectData->code, code) &&
        def->powerUpParams.duration == Decimal(count))
      return def;
  }
  return nullptr;
}
std::shared_ptr<const PowerUpDef> FindInGamePurchaseBallEffectItem(std::string_view code) {
  const auto usual = GetBallEffect(code, ZazUrazLogic::ballEffectDefaultInGamePurchaseCount);
  return usual ? usual : GetBallEffect(code, ZazUrazLogic::ballEffectBackupInGamePurchaseCount);
}
std::string CappedBallEffectCount(std::int32_t count) {
  constexpr std::int32_t most = 9999;
  return count > most ? std::to_string(most) + "+" : std::to_string(count);
}
}  // namespace PowerUpLogic
