/*
 * Ties the equipment reply to its fields: its time, three lists of owned items and the rental
 * discount.
 */
#include "net/api/equipment/GetInventoryRequest.h"

#include "net/records/WireForms.h"

void GetInventoryResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  // The wrapper gives the time its wire form, milliseconds since 1970.
  f.Attribute("DateTime", UnixMilliseconds{dateTime});
  f.List("ClubIds", "e", clubItems);
  f.List("BallIds", "e", ballItems);
  f.List("BagIds", "e", bagItems);
  f.Attribute("RentalPurchaseDiscountPercent", rentalPurchaseDiscountPercent);
  f.Attribute("RentalPurchaseDiscountSeconds", rentalPurchaseDiscountSeconds);
}
