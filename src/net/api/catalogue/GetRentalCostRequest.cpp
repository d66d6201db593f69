/*
 * Binds one rental setting to XML; the element for rentalDuration is called just Duration.
 */
#include "net/api/catalogue/GetRentalCostRequest.h"

void RentalSetting::Fields(XmlFields& f) {
  f.Element("Duration", rentalDuration);
  f.Element("CostPercentage", costPercentage);
  f.Element("VipCostPercentage", vipCostPercentage);
  f.Element("IsEnabled", isEnabled);
  f.Element("ExtensionData", extensionData);
}
