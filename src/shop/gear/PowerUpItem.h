#pragma once
#include "shop/equipment/EquipmentItem.h"
#include "shop/gear/PowerUpDef.h"
#include "shop/gear/PowerUpItemData.h"

// A boost, an aid or a membership that a player owns.
struct PowerUpItem : EquipmentItem {
  using GracePeriod = PowerUpItemData::PremierMembershipData::GracePeriod;

  std::optional<std::int32_t> shotsLeft;
  std::optional<DateTime> expires;
  std::string overrideIconUrl;             // replaces the definition's icon
  std::optional<GracePeriod> gracePeriod;  // only for memberships

  std::shared_ptr<const PowerUpDef> Def() const;  // null if the id has no definition
  bool IsExpired() const { return expires && DateTime::UtcNow() >= *expires; }
  bool CanRenew() const { return gracePeriod && *gracePeriod >= GracePeriod::WarningActive; }
  bool ShouldRemoveWhenExpired() const;  // false for memberships, which can be renewed
};
