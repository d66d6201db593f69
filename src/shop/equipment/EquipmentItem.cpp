#include "shop/equipment/EquipmentItem.h"

#include <algorithm>

namespace ClubLogic {
std::vector<ClubItem> CreateClubItems(const std::vector<ClubItemData>& data) {
  std::vector<ClubItem> clubs;
  for (const ClubItemData& one : data) {
    ClubItem& club = clubs.emplace_back();
    club.id = one.clubId;
    club.isEquipped = one.isInBag;
    club.isRental = one.isRented;
    club.isRentalExpired = one.isExpired;
    club.rentalExpiration = one.utcRentalExpired;
  }
  return clubs;
}

void UpdateEquippedClubs(std::vector<ClubItem>& clubs, const std::vector<ClubItemData>& equipped) {
  for (ClubItem& club : clubs) {
    club.isEquipped =
        std::any_of(equipped.begin(), equipped.end(), [&](const ClubItemData& one) { return one.clubId == club.id; });
  }
}
}  // namespace ClubLogic

namespace BallSetLogic {
std::vector<BallSetItem> CreateBallSetItems(const std::vector<BallItemData>& data) {
  std::vector<BallSetItem> ballSets;
  for (const BallItemData& one : data) {
    BallSetItem& ballSet = ballSets.emplace_back();
    ballSet.id = one.ballId;
    ballSet.ballCount = one.count;
    ballSet.isEquipped = one.isEquipped;
    ballSet.revision = one.revision;
    ballSet.degradation = one.degradation;
  }
  return ballSets;
}

void UpdateEquippedBallSet(std::vector<BallSetItem>& ballSets, const std::string& ballId) {
  for (BallSetItem& ballSet : ballSets) ballSet.isEquipped = ballSet.id == ballId;
}
}  // namespace BallSetLogic
