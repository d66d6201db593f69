/*
 * Requests the rental settings, each pairing a duration with a standard and a VIP cost and an
 * on/off switch.
 */
#pragma once
#include "core/terms/ItemCategory.h"
#include "net/transport/store/StoreRequest.h"

struct RentalSetting {
  ItemRentalDuration rentalDuration = ItemRentalDuration::Day1;
  float costPercentage = 0, vipCostPercentage = 0;
  bool isEnabled = false;
  std::string extensionData{};
  void Fields(XmlFields& f);
};

// Rental costs in percent of the item's price.
class GetRentalCostRequest final : public StoreRequest<std::vector<RentalSetting>> {
 public:
  GetRentalCostRequest() : StoreRequest("/zazuraz/setting/rentalcostpercentage", Access::Secure) {
    // The name is plural here while the struct is RentalSetting, so it can't be formed from the
    // type's name.
    replyName = "ArrayOfRentalSettings";
  }
};
