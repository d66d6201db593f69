/*
 * Ties each member of the two notices to an XML attribute, one `Fields` method per type, so
 * members can be renamed without changing the XML.
 */
#include "state/player/ProfileNotices.h"

void CreditAward::Fields(XmlFields& f) {
  f.Attribute("CreditsAwarded", creditsAwarded);
  f.Attribute("Tier", tier);
  f.Attribute("Level", level);
}

void SoftCurrencyMessage::Fields(XmlFields& f) {
  f.Attribute("MessageId", messageId);
  f.Attribute("Division", division);
  f.Attribute("Group", group);
  f.Attribute("Position", position);
  f.Attribute("PreviousDivision", previousDivision);
  f.Attribute("Coins", coins);
  f.Attribute("Rental", rental);
  f.Attribute("Body", body);
}
