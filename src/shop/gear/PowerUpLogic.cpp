/*
 * Turns the server's records of owned power-ups into PowerUpItem objects and searches the
 * equipment definitions. The ball effect searches start from FindAllEnabledBallEffects, which
 * leaves only enabled definitions that have ball effect data. Nothing is cached here, so each
 * search asks the repository again.
 */
#include "shop/gear/PowerUpLogic.h"

#include "engine/data/Text.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"

namespace PowerUpLogic {
PowerUpItem CreatePowerUpItem(const PowerUpItemData& data) {
  PowerUpItem item;
  item.id = data.id;
  item.shotsLeft = data.shotsLeft;
  item.expires = data.expires;
  // Only memberships get an icon of their own and a grace period, so the definitions must be
  // loaded before the items are created. Without membership data the grace period is Invalid, and
  // CanRenew returns false.
  if (const Def def = item.Def(); def && def->IsPremierMembership()) {
    item.overrideIconUrl = data.gameDisplay.iconUrlRelative;
    item.gracePeriod = data.premierMembershipData.value_or(PowerUpItemData::PremierMembershipData()).gracePeriod;
  }
  return item;
}
std::vector<PowerUpItem> CreatePowerUpItems(const std::vector<PowerUpItemData>& data) {
  std::vector<PowerUpItem> items;
  for (const PowerUpItemData& one : data) items.push_back(CreatePowerUpItem(one));
  return items;
}

Def GetMembershipDef(JexMembershipStatus status) {
  if (status == JexMembershipStatus::Plus) return EquipmentDefRepository::Find<PowerUpDef>("JEX_PLUS_MEMBER-1_YEAR");
  if (status == JexMembershipStatus::Premier)
    return EquipmentDefRepository::Find<PowerUpDef>("JEX_PREMIER_MEMBER-1_YEAR");
  return nullptr;
}

Def FindByBenefit(PowerUpDef::BenefitType benefit) {
  for (const Def& def : EquipmentDefRepository::FindAll<PowerUpDef>()) {
    if (def->powerUpParams.benefitType == benefit) return def;
  }
  return nullptr;
}

std::vector<Def> FindAllEnabledBallEffects() {
  std::vector<Def> effects = EquipmentDefRepository::FindAll<PowerUpDef>();
  // GetBallEffect relies on this filter when it reads ballEffectData without a check.
  std::erase_if(effects, [](const Def& def) { return !def->zazUrazData.isEnabled || !def->ballEffectData; });
  return effects;
}
Def BallEffectForCode(std::string_view code) {
  for (const Def& def : FindAllEnabledBallEffects()) {
    if (EqualsIgnoringCase(def->name, code)) return def;
  }
  return nullptr;
}
Def GetBallEffect(std::string_view code, int count) {
  for (const Def& def : FindAllEnabledBallEffects()) {
    // Packs can share a code and differ in uses: with packs of 5 and 10, a count of 10 finds the
    // second.
    if (EqualsIgnoringCase(def->ballEffectData->code, code) && def->powerUpParams.duration == Decimal(count))
      return def;
  }
  return nullptr;
}
Def FindInGamePurchaseBallEffectItem(std::string_view code) {
  const Def usual = GetBallEffect(code, ZazUrazLogic::ballEffectDefaultInGamePurchaseCount);
  // The backup count is tried only if no enabled pack has the default one.
  return usual ? usual : GetBallEffect(code, ZazUrazLogic::ballEffectBackupInGamePurchaseCount);
}
std::string CappedBallEffectCount(std::int32_t count) {
  // A count of 9999 gives "9999", and 10000 gives "9999+".
  return count > kMaxBallEffectCount ? std::to_string(kMaxBallEffectCount) + "+" : std::to_string(count);
}
}  // namespace PowerUpLogic
