/*
 * Reads a club set from XML and derives its greatest distance from the range text.
 */
#include "shop/equipment/ClubSetDef.h"

#include "engine/data/Text.h"

namespace {
struct SetMembers {
  // A reference, so that reading this temporary object writes straight into the set's `itemList`.
  std::string& items;
  void Fields(XmlFields& f) { f.Attribute("Items", items); }
};
}  // namespace

void ClubSetDef::Fields(XmlFields& f) {
  EquipmentDef::Fields(f);
  f.Element("inventoryDisplay", inventoryDisplay);
  f.Element("itemList", SetMembers{itemList});
  f.Attribute("clubClass", clubClass);
  f.Attribute("bundle", isBundle);
  f.Attribute("clubSetDistance", distance);
}

// "250-270" splits into 250 and 270 and gives 270. "270" has one part and gives 0, as does a part
// that isn't a number.
int ClubSetDef::GetMaxDistance() const {
  const auto ends = Split(distance, "-");
  std::int32_t first = 0, second = 0;
  if (ends.size() < 2 || !ReadText(ends[0], first) || !ReadText(ends[1], second)) return 0;
  return std::max(first, second);
}
