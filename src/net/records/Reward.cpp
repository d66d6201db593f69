#include "net/records/Reward.h"

void Reward::Fields(XmlFields& f) {
  f.Attribute("Type", type);
  f.Attribute("Code", code);
  f.Attribute("Quantity", quantity);
  f.List("GearPacks", "e", gearPacks);
}
