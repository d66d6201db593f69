/*
 * Carries an owned power-up as received, before PowerUpLogic::CreatePowerUpItem turns it into a
 * PowerUpItem.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "engine/data/XmlFields.h"

// A power-up that a player owns, as the game server lists it.
struct PowerUpItemData {
  struct GameDisplay {
    std::string iconUrl, iconUrlRelative;
    void Fields(XmlFields& f);
  };
  struct PremierMembershipData {
    // The order matters: PowerUpItem::CanRenew accepts WarningActive and whatever follows it, so a
    // new value must go on the right side.
    NESTED_ENUM(GracePeriod, Invalid, Active, WarningActive, RecentlyExpired, Expired)
    GracePeriod gracePeriod = GracePeriod::Invalid;
    void Fields(XmlFields& f);
  };

  std::string id, userId;
  std::optional<std::int32_t> shotsLeft;
  std::optional<DateTime> serverTimestamp, expires;
  GameDisplay gameDisplay;
  std::optional<PremierMembershipData> premierMembershipData;
  void Fields(XmlFields& f);
};
