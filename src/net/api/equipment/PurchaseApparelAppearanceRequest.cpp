/*
 * Ties the reply's EquippedGearAppearance element, not a list, to playerAppearanceGear.
 */
#include "net/api/equipment/PurchaseApparelAppearanceRequest.h"

void PurchaseApparelAppearanceResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("EquippedGearAppearance", playerAppearanceGear);
}
