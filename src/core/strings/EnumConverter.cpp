#include "core/strings/EnumConverter.h"

#include "core/strings/ZuzuStrings.h"
#include "core/terms/GreenSpeed.h"
#include "core/terms/ItemCategory.h"
#include "core/terms/SwingType.h"
#include "core/terms/TopMenuPlayEntryMode.h"
#include "core/terms/WearableSlot.h"
#include "engine/data/Text.h"

using StringTable::GetExpandedString, StringTable::GetString;

namespace EnumConverter {
std::string ZazUrazSearchToString(ItemSortOrder order) { return GetString("ItemSortOrder." + NameOf(order)); }
ItemSortOrder ZazUrazSearchToEnum(std::string_view localized) {
  for (const ItemSortOrder order : {ItemSortOrder::Price, ItemSortOrder::PriceDescending, ItemSortOrder::Brand,
                                    ItemSortOrder::Newest, ItemSortOrder::LevelDescending}) {
    if (ZazUrazSearchToString(order) == localized) return order;
  }
  return ItemSortOrder::All;
}

// Tiers

static constexpr const char* tierTexts[] = {"HACK",     "AMATEUR",       "PRO",    "TOUR PRO",
                                            "MASTER",   "TOUR MASTER",   "LEGEND", "TOUR LEGEND",
                                            "CHAMPION", "TOUR CHAMPION", "ALL"};

Tier StringItemToTier(std::string_view text) {
  const std::string upper = ToUpper(text);
  for (Tier tier = Tier::Hack; tier < Tier::Default; tier = Tier(int(tier) + 1)) {
    const std::string known = TierItemToString(tier);
    if (upper == known || upper == ReplaceAll(known, " ", "")) return tier;
  }
  return Tier::Default;
}
std::string TierItemToString(Tier tier) {
  return tier >= Tier::Hack && tier <= Tier::Default ? tierTexts[int(tier)] : "";
}
std::string TierItemToLocalizedString(Tier tier) {
  return tier >= Tier::Hack && tier <= Tier::Default ? GetString("Tier." + NameOf(tier)) : "";
}
Tier LocalizedStringItemToTier(std::string_view localized) {
  for (const Tier tier : {Tier::Amateur, Tier::Pro, Tier::TourPro, Tier::Master, Tier::TourMaster, Tier::Legend,
                          Tier::TourLegend, Tier::Champion, Tier::TourChampion, Tier::Hack}) {
    if (TierItemToLocalizedString(tier) == localized) return tier;
  }
  return Tier::Default;
}

// Greens and wind

std::string GreenSpeedToString(GreenSpeed speed, bool isShort, bool isLocalized) {
  const auto text = [&](const char* plain, const ZuzuStrings::Text& localized) {
    return isLocalized ? localized() : std::string(plain);
  };
  switch (speed) {
    case GreenSpeed::Slow: return text("Slow", ZuzuStrings::greenSpeedSlow);
    case GreenSpeed::Fast: return text("Fast", ZuzuStrings::greenSpeedFast);
    case GreenSpeed::VeryFast: return text("Very Fast", ZuzuStrings::greenSpeedVeryFast);
    case GreenSpeed::Faster:
      if (isLocalized) return GreenSpeedToStringDisplay(speed);
      [[fallthrough]];  // has the same plain name as Tournament
    case GreenSpeed::Tournament:
      return isShort ? text("Tourney", ZuzuStrings::greenSpeedTourney)
                     : text("Tournament", ZuzuStrings::greenSpeedTournament);
    case GreenSpeed::Championship:
      return isShort ? text("Champ", ZuzuStrings::greenSpeedChamp)
                     : text("Championship", ZuzuStrings::greenSpeedChampionship);
    case GreenSpeed::UltraSlow: return text("Ultra Slow", ZuzuStrings::greenSpeedUltraSlow);
    case GreenSpeed::SuperSlow: return text("Super Slow", ZuzuStrings::greenSpeedSuperSlow);
    case GreenSpeed::SuperFast: return text("Super Fast", ZuzuStrings::greenSpeedSuperFast);
    case GreenSpeed::UltraFast: return text("Ultra Fast", ZuzuStrings::greenSpeedUltraFast);
    default: return text("Standard", ZuzuStrings::greenSpeedStandard);
  }
}
std::string GreenSpeedToStringDisplay(GreenSpeed speed) { return GetString("greenSpeed" + NameOf(speed)); }
GreenSpeed StringToGreenSpeed(std::string_view text) {
  static const std::map<std::string, GreenSpeed, std::less<>> speeds = {
      {"SLOW", GreenSpeed::Slow},
      {"VERYSLOW", GreenSpeed::Slow},
      {"EXTREMELYSLOW", GreenSpeed::UltraSlow},
      {"ULTRASLOW", GreenSpeed::UltraSlow},
      {"SUPERSLOW", GreenSpeed::SuperSlow},
      {"FAST", GreenSpeed::Fast},
      {"VERYFAST", GreenSpeed::VeryFast},
      {"TOURNAMENT", GreenSpeed::Tournament},
      {"TOURNAMENTFAST", GreenSpeed::Tournament},
      {"CHAMPIONSHIP", GreenSpeed::Championship},
      {"CHAMIONSHIP", GreenSpeed::Championship},  // misspelled in existing files
      {"SUPERFAST", GreenSpeed::SuperFast},
      {"ULTRAFAST", GreenSpeed::UltraFast},
      {"EXTREMELYFAST", GreenSpeed::UltraFast},
      {"INSANELYFAST", GreenSpeed::UltraFast},
      {"CRAZINESS", GreenSpeed::UltraFast},
      {"FASTER", GreenSpeed::Faster},
  };
  const auto speed = speeds.find(ToUpper(ReplaceAll(text, " ", "")));
  return speed == speeds.end() ? GreenSpeed::Standard : speed->second;
}
std::string WindSpeedToString(WindSpeed speed) {
  return speed == WindSpeed::Slow       ? "Slow"
         : speed == WindSpeed::Fast     ? "High"
         : speed == WindSpeed::DeadCalm ? "Standard"
                                        : "Moderate";
}
std::string WindSpeedToStringDisplay(WindSpeed speed) { return GetString("WindSpeed." + NameOf(speed)); }
WindSpeed StringToWindSpeed(std::string_view text) {
  if (text == "Slow") return WindSpeed::Slow;
  if (text == "High" || text == "Fast") return WindSpeed::Fast;
  return text == "Standard" ? WindSpeed::DeadCalm : WindSpeed::Default;
}

// The store

std::string ItemCategoryToLocalizedString(ItemCategory category) {
  switch (category) {
    case ItemCategory::Drivers: return GetExpandedString("Generic.drivers");
    case ItemCategory::Woods_Hybrids: return GetExpandedString("ItemCategory.Woods_Hybrids");
    case ItemCategory::Irons: return GetExpandedString("Generic.irons");
    case ItemCategory::Wedges: return GetExpandedString("Generic.wedges");
    case ItemCategory::Putters: return GetExpandedString("Generic.putters");
    case ItemCategory::Bundles: return GetExpandedString("ItemCategory.Bundles");
    case ItemCategory::Balls: return GetExpandedString("Generic.balls");
    case ItemCategory::Avatars: return GetExpandedString("Generic.Avatars");
    case ItemCategory::Drinks: return GetExpandedString("Generic.Accessories");
    case ItemCategory::CoinGear: return GetExpandedString("Generic.CoinGear");
    default: return {};
  }
}

// Games

std::string GameTypeToString(GameType type) {
  switch (type) {
    case GameType::None:
    case GameType::MatchPlay:
    case GameType::Facebook: return GetExpandedString("PlayMenu.MatchPlay");
    case GameType::StrokePlay: return ZuzuStrings::strokePlay();
    case GameType::SkillChallenge: return ZuzuStrings::closestToTheHole();
    case GameType::ReadyGo: return ZuzuStrings::readyGo();
    case GameType::AlternateShot: return GetExpandedString("PlayMenu.AlternateShot");
    case GameType::Skins: return GetExpandedString("PlayMenu.Skins");
    default: return {};
  }
}
std::string GameModeToString(GameMode mode) {
  return mode == GameMode::Ranked ? "Challenge" : mode == GameMode::Tracked ? "Scored" : "Practice";
}
std::string GameModeToLocalizedString(GameMode mode) { return GetString("GameMode." + GameModeToString(mode)); }
GameMode StringToGameMode(std::string_view text) {
  return text == "Challenge" || text == "Scored" ? GameMode::Ranked : GameMode::Practice;
}

std::string TopMenuPlayEntryModeToString(TopMenuPlayEntryMode mode) {
  if (mode == TopMenuPlayEntryMode::StrokePlayMP) return "Stroke Play";
  return mode == TopMenuPlayEntryMode::MatchPlay ? "Match Play" : NameOf(mode);
}
std::string TeamWinnerNumberToTeamId(int winner) { return winner == 1 ? "Green" : winner == 2 ? "Gold" : ""; }

// Names in server replies and files

WearableSlot StringToWearableSlot(std::string_view name) {
  return FindEnum<WearableSlot>(name).value_or(WearableSlot::Head);
}
AccuracyRegion StringToAccuracyRegion(std::string_view name) {
  return FindEnumIgnoringCase<AccuracyRegion>(name).value_or(AccuracyRegion::None);
}

std::string PlatformToFeedback() { return "Google"; }
}  // namespace EnumConverter
