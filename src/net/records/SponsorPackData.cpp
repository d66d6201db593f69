/*
 * Maps an apparel pack and its items to XML; the three award flags are left out, since they are
 * not part of the data received.
 */
#include "net/records/SponsorPackData.h"

void SponsorPackData::Fields(XmlFields& f) {
  f.Attribute("SponsorCode", sponsorCode);
  f.Attribute("PackTier", packTier);
  f.Attribute("PlayerTier", playerTier);
  f.Attribute("Reputation", reputation);
  f.List("GearItems", "e", apparelItems);
}

void SponsorPackData::ApparelItem::Fields(XmlFields& f) {
  f.Attribute("GearCode", gearCode);
  f.Attribute("Quantity", quantity);
  f.Attribute("Coins", coins);
  // A child element, unlike its sibling attributes.
  f.Element("levelChange", levelChange);
}
