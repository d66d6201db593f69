/*
 * Maps awards to XML: the values of an award are attributes, those of a level threshold are child
 * elements.
 */
#include "progression/awards/Award.h"

void Award::Fields(XmlFields& f) {
  f.Attribute("AwardId", awardId);
  f.Attribute("AwardLevel", awardLevel);
  f.Attribute("Rank", rank);
  f.Attribute("Quantity", quantity);
  f.Attribute("TourneyId", tourneyId);
  f.Attribute("Qtype", qtype);
}

void AwardLevelValue::Fields(XmlFields& f) {
  f.Element("Level", level);
  f.Element("Value", value);
}
