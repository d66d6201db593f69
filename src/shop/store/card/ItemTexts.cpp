/*
 * Builds short texts about an item from its own fields, the string table and, for the lock text,
 * the current player. The functions keep no state. Lock() and LoftNumber() return an empty text
 * when they don't apply, and Translate() falls back to the word it was given.
 */
#include "shop/store/card/ItemTexts.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "shop/catalogue/Item.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerLogic.h"

namespace ItemTexts {
std::string Name(const Item& item) { return item.gearCode.empty() ? item.name : GearLogic::GearName(item.gearCode); }

std::string Level(const Item& item) {
  return ToUpper(StringTable::GetExpandedString("Generic.Abbreviated.Level")) + ToText(item.minimumLevel);
}

std::string Lock(const Item& item) {
  const auto& player = PlayerLogic::CurrentPlayer();
  // Without a current player both flags are false, so the lock text is empty.
  const bool lacksLevel = player && player->level < item.minimumLevel;
  const bool lacksTier = player && player->tier < item.minimumTier;
  if (!lacksLevel && !lacksTier) return "";
  const std::string level = ToText(item.minimumLevel),
                    tier = EnumConverter::TierItemToLocalizedString(item.minimumTier);
  if (lacksLevel && lacksTier) return StringTable::GetFormattedString("TopShop.FromLevelAndTier", level, tier);
  return lacksLevel ? StringTable::GetFormattedString("TopShop.FromLevel", level)
                    : StringTable::GetFormattedString("TopShop.FromTier", tier);
}

std::string LoftNumber(const Item& item) {
  const auto* club = dynamic_cast<const Item::Club*>(&item);
  return club ? StringHelper::RemoveNonLetters(club->gameClubType) : "";
}

std::string Translate(const std::string& word) {
  const std::string key = "ShopWord." + word;
  return StringTable::HasStringKey(key) ? StringTable::GetString(key) : word;
}
std::string Option(const std::string& key) {
  const bool isEffect = key.find('_') != std::string::npos;
  const std::string amountAndUnit = isEffect ? ReplaceAll(key.substr(key.find('-') + 1), "_", " ") : key;
  // Without a space rfind() gives npos, and npos + 1 is 0, so the whole of "Red" is translated.
  // "Sparks-20_Shots" has become "20 Shots", unit is 3, and only "Shots" is looked up, as
  // "ShopWord.Shots".
  const std::size_t unit = amountAndUnit.rfind(' ') + 1;
  return amountAndUnit.substr(0, unit) + Translate(amountAndUnit.substr(unit));
}
}  // namespace ItemTexts
