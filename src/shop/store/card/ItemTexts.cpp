#include "shop/store/card/ItemTexts.h"

#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "shop/catalogue/Item.h"
#include "shop/gear/GearLogic.h"

namespace ItemTexts {
std::string Name(const Item& item) { return item.gearCode.empty() ? item.name : GearLogic::GearName(item.gearCode); }

std::string Level(const Item& item) {
  return ToUpper(StringTable::GetExpandedString("Generic.Abbreviated.Level")) + ToText(item.minimumLevel);
}

std::string LoftNumber(const Item& item) {
  const auto* club = dynamic_cast<const Item::Club*>(&item);
  return club ? StringHelper::RemoveNonLetters(club->gameClubType) : "";
}
}  // namespace ItemTexts
