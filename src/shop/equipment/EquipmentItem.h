#pragma once
#include <cstdint>
#include <string>

#include "engine/data/DateTime.h"

// Equipment that a player owns or rents. What it is tells the definition of its id.
struct EquipmentItem {
  std::string id;
  bool isEquipped = false;
  std::int32_t revision = 0, degradation = 0;  // wear
  bool isRental = false;
  bool isRentalExpired = false;  // the server has noted it
  DateTime rentalExpiration;

  bool IsExpiredRental() const { return DateTime::UtcNow() >= rentalExpiration; }
  bool HasRentalDiscount() const;  // on buying it: while it is rented, and for a time after
};

struct ClubItem : EquipmentItem {};

struct BallSetItem : EquipmentItem {
  static constexpr std::int32_t UnlimitedCount = -1;
  std::int32_t ballCount = UnlimitedCount;
};
