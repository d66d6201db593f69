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
  bool CanRenew() const { return gracePeriod && *gracePeriod >= GracePeriod::WarningActive; }
  bool ShouldRemoveWhenExpired() const;  // a membership stays, to be renewed
};
