#pragma once
#include <cstdint>
#include <string>

#include "engine/data/DateTime.h"

// Equipment that a player owns or rents. Its `id` is that of its `EquipmentDef`.
struct EquipmentItem {
  std::string id;
  bool isEquipped = false;
  std::int32_t revision = 0, degradation = 0;  // wear
  bool isRental = false;
  bool isRentalExpired = false;  // as reported by the server
  DateTime rentalExpiration;

  bool IsExpiredRental() const { return DateTime::UtcNow() >= rentalExpiration; }
  bool HasRentalDiscount() const;  // purchase discount, during the rental and for a time afterwards
};

struct ClubItem : EquipmentItem {};

struct BallSetItem : EquipmentItem {
  static constexpr std::int32_t UnlimitedCount = -1;
  std::int32_t ballCount = UnlimitedCount;
};
