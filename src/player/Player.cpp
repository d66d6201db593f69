#include "player/Player.h"

#include <algorithm>

const std::string& Player::DisplayImageUrl() const {
  return HasCustomImage() || facebookProfileUrl.empty() ? mobileImageUrl : facebookProfileUrl;
}

bool Player::OwnsClub(std::string_view clubId) const {
  return std::any_of(clubItems.begin(), clubItems.end(), [&](const ClubItem& club) { return club.id == clubId; });
}
