#pragma once
#include "engine/data/DateTime.h"
#include "shop/equipment/OwnedEquipmentData.h"

// Equipment that a player owns or rents. What it is tells the definition of its id.
struct EquipmentItem {
  std::string id;
  bool isEquipped = false;
  std::int32_t revision = 0, degradation = 0;  // wear
  bool isRental = false;
  bool isRentalExpired = false;  // the server has noted it
  DateTime rentalExpiration;

  bool IsExpiredRental() const { return DateTime::UtcNow() >= rentalExpiration; }
};

struct ClubItem : EquipmentItem {};

struct BallSetItem : EquipmentItem {
  static constexpr std::int32_t UnlimitedCount = -1;
  std::int32_t ballCount = UnlimitedCount;
};

namespace ClubLogic {
std::vector<ClubItem> CreateClubItems(const std::vector<ClubItemData>& data);
void UpdateEquippedClubs(std::vector<ClubItem>& clubs, const std::vector<ClubItemData>& equipped);
}  // namespace ClubLogic

namespace BallSetLogic {
std::vector<BallSetItem> CreateBallSetItems(const std::vector<BallItemData>& data);
void UpdateEquippedBallSet(std::vector<BallSetItem>& ballSets, const std::string& ballId);
}  // namespace BallSetLogic
