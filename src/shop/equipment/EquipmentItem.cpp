/*
 * Decides whether a rental still earns a purchase discount.
 */
#include "shop/equipment/EquipmentItem.h"

#include "shop/catalogue/PurchaseFlowLogic.h"

bool EquipmentItem::HasRentalDiscount() const {
  // Negative while the rental runs, which passes the test below. With a limit of 3600, a rental
  // that ended 600 seconds ago passes too.
  const double secondsSinceItRanOut = (DateTime::UtcNow() - rentalExpiration).TotalSeconds();
  return isRental && secondsSinceItRanOut < *PurchaseFlowLogic::rentalPurchaseDiscountSeconds;
}
