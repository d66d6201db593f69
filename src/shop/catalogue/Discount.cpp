/*
 * Binds a discount's XML elements to its fields; `received` keeps its construction time.
 */
#include "shop/catalogue/Discount.h"

void Discount::Fields(XmlFields& f) {
  f.Element("ID", id);
  f.Element("Name", name);
  f.Element("Amount", amount);
  f.Element("Type", discountType);
  f.Element("ActivationEvent", activationEvent);
  f.Element("SecondsRemaining", secondsRemaining);
}
