/*
 * Maps an opt-in question and its optional answer to XML elements.
 */
#include "tournaments/OptInDecision.h"

void OptInDecision::Fields(XmlFields& f) {
  f.Element("DecisionType", decisionType);
  f.Element("UserDecision", userDecision);
}
