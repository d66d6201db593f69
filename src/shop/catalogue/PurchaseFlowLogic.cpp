#include "shop/catalogue/PurchaseFlowLogic.h"

namespace PurchaseFlowLogic {
void UpdateRentalDiscounts(std::optional<std::int32_t> percent, std::optional<std::int32_t> seconds) {
  if (percent) *rentalPurchaseDiscount = *percent;
  if (seconds) *rentalPurchaseDiscountSeconds = *seconds;
}
}  // namespace PurchaseFlowLogic
