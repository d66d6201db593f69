#pragma once
#include "shop/equipment/EquipmentItem.h"
#include "shop/gear/PowerUpDef.h"
#include "shop/gear/PowerUpItemData.h"

// A boost, an aid or a membership that a player owns.
struct PowerUpItem : EquipmentItem {
  using GracePeriod = PowerUpItemData::PremierMembershipData::GracePeriod;

  std::optional<std::int32_t> shotsLeft;
  std::optional<DateTime> expires;
  std::string overrideIconUrl;             // in place of its definition's
  std::optional<GracePeriod> gracePeriod;  // of memberships alone

  std::shared_ptr<const PowerUpDef> Def() const;  // none for an id that no definition has
  bool IsExpired() const { return expires && DateTime::UtcNow() >= *expires; }
};

namespace PowerUpLogic {
std::vector<PowerUpItem> CreatePowerUpItems(const std::vector<PowerUpItemData>& data);

// Effects of the ball
std::shared_ptr<const PowerUpDef> GetBallEffect(std::string_view code, int count);  // the item with that many uses
std::shared_ptr<const PowerUpDef> FindInGamePurchaseBallEffectItem(std::string_view code);
std::string CappedBallEffectCount(std::int32_t count);  // "9999+"
}  // namespace PowerUpLogic
