/*
 * Maps the game server's XML for an owned power-up onto PowerUpItemData, including its nested icon
 * and membership data.
 */
#include "shop/gear/PowerUpItemData.h"

#include "net/records/WireForms.h"

void PowerUpItemData::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("userId", userId);
  f.Attribute("shotsLeft", shotsLeft);
  // Both times are Unix milliseconds in the XML, hence the wrapper around the optional dates.
  f.Attribute("serverTimestamp", UnixMilliseconds{serverTimestamp});
  f.Attribute("expires", UnixMilliseconds{expires});
  f.Element("gameDisplay", gameDisplay);
  f.Element("premierMembershipData", premierMembershipData);
}

void PowerUpItemData::GameDisplay::Fields(XmlFields& f) {
  f.Attribute("iconUrl", iconUrl);
  f.Attribute("iconUrlRelative", iconUrlRelative);
}

void PowerUpItemData::PremierMembershipData::Fields(XmlFields& f) { f.Attribute("gracePeriod", gracePeriod); }
