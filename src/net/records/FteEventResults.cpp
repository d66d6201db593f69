/*
 * Maps the extra experience from an attribute and the rewards from a list.
 */
#include "net/records/FteEventResults.h"

void FteEventResults::Fields(XmlFields& f) {
  f.Attribute("AdditionalXP", additionalXp);
  f.List("Rewards", "e", rewards);
}
