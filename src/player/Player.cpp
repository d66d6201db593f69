/*
 * Picks a player's picture and searches the lists of owned items from front to back.
 */
#include "player/Player.h"

#include <algorithm>

const std::string& Player::DisplayImageUrl() const {
  return HasCustomImage() || facebookProfileUrl.empty() ? mobileImageUrl : facebookProfileUrl;
}

bool Player::OwnsClub(std::string_view clubId) const {
  return std::any_of(clubItems.begin(), clubItems.end(), [&](const ClubItem& club) { return club.id == clubId; });
}

// Items without a definition are passed over. The result points into `powerUpItems`, so don't keep
// it across changes to that list.
const PowerUpItem* Player::FindPowerUp(PowerUpDef::BenefitType benefit) const {
  const auto found = std::find_if(powerUpItems.begin(), powerUpItems.end(), [&](const PowerUpItem& item) {
    const auto def = item.Def();
    return def && def->powerUpParams.benefitType == benefit;
  });
  return found == powerUpItems.end() ? nullptr : &*found;
}
