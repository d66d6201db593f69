#pragma once
#include <cstdint>
#include <optional>

#include "engine/object/ProcessWide.h"

// What a rented club costs to keep.
namespace PurchaseFlowLogic {
inline ProcessWide<std::int32_t> rentalPurchaseDiscount;         // percent
inline ProcessWide<std::int32_t> rentalPurchaseDiscountSeconds;  // that it lasts after the rental has run out

inline void UpdateRentalDiscounts(std::optional<std::int32_t> percent, std::optional<std::int32_t> seconds) {
  if (percent) *rentalPurchaseDiscount = *percent;
  if (seconds) *rentalPurchaseDiscountSeconds = *seconds;
}
}  // namespace PurchaseFlowLogic
