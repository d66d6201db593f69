#include "shop/equipment/EquipmentItem.h"

#include "shop/catalogue/PurchaseFlowLogic.h"

bool EquipmentItem::HasRentalDiscount() const {
  if (!isRental) return false;
  const double secondsSinceItRanOut = (DateTime::UtcNow() - rentalExpiration).TotalSeconds();
  return !isRentalExpired || secondsSinceItRanOut < *PurchaseFlowLogic::rentalPurchaseDiscountSeconds;
}
