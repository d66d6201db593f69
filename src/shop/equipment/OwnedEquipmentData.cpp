/*
 * Binds the attributes of equipment records to the fields of the structs. A Fields function passes
 * references to its members to the XmlFields object, so the names here must match the wire format
 * exactly, whatever the member is called.
 */
#include "shop/equipment/OwnedEquipmentData.h"

#include "net/records/WireForms.h"

void ClubItemData::Fields(XmlFields& f) {
  f.Attribute("ClubId", clubId);
  f.Attribute("IsInBag", isInBag);
  f.Attribute("IsRented", isRented);
  f.Attribute("IsExpired", isExpired);
  f.Attribute("UtcRentalExpired", UnixMilliseconds{utcRentalExpired});
}

void BallItemData::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("BallId", ballId);
  f.Attribute("StarterBallId", starterBallId);
  f.Attribute("BallCount", count);
  f.Attribute("BallDegradation", degradation);
  f.Attribute("BallRevision", revision);
  f.Attribute("IsEquipped", isEquipped);
}

void BagItemData::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("BagId", bagId);
  f.Attribute("IsEquipped", isEquipped);
  f.List("Sets", "e", sets);
}

void BagItemData::Set::Fields(XmlFields& f) {
  f.Attribute("BagSetNumber", bagSetNumber);
  f.Attribute("ClubIds", clubIds);
  f.Attribute("BallId", ballId);
  // Here the flag is bound through the text "True", unlike the plain flags of the other records.
  f.Attribute("IsEquipped", TrueFor(isEquipped, {"True"}));
}

// The set-up data of a game uses the longer names.
void BallEffect::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("Code", code);
  f.Attribute("SubCode", subCode);
  f.Attribute("Count", count);
  f.Attribute("IsEquipped", isEquipped);
  // These names bind the same three members as above, so a record with either spelling fills the
  // same BallEffect. UserId and IsEquipped have one name in both.
  f.Attribute("BallEffectCode", code);
  f.Attribute("BallEffectSubCode", subCode);
  f.Attribute("BallEffectCount", count);
}
