#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "core/terms/GameType.h"
#include "core/terms/Tier.h"

enum class AccuracyRegion;
enum class GreenSpeed;
enum class ItemCategory;
enum class ItemSortOrder;
enum class TopMenuPlayEntryMode;
enum class WearableSlot;
enum class WindSpeed;

// Converts between enumerations and texts: fixed names from servers and files, or localised texts for the player.
// Unknown texts give a default value.
namespace EnumConverter {
std::string ZazUrazSearchToString(ItemSortOrder order);
ItemSortOrder ZazUrazSearchToEnum(std::string_view localized);

Tier StringItemToTier(std::string_view text);  // "Tour Pro", "TOURPRO"
std::string TierItemToString(Tier tier);       // "TOUR PRO"; "ALL" for the default
std::string TierItemToLocalizedString(Tier tier);
Tier LocalizedStringItemToTier(std::string_view localized);

std::string GreenSpeedToString(GreenSpeed speed, bool isShort, bool isLocalized);
std::string GreenSpeedToStringDisplay(GreenSpeed speed);
GreenSpeed StringToGreenSpeed(std::string_view text);
std::string WindSpeedToString(WindSpeed speed);
std::string WindSpeedToStringDisplay(WindSpeed speed);
WindSpeed StringToWindSpeed(std::string_view text);

std::string ItemCategoryToLocalizedString(ItemCategory category);

std::string GameTypeToString(GameType type);  // localised
std::string GameModeToString(GameMode mode);
std::string GameModeToLocalizedString(GameMode mode);
GameMode StringToGameMode(std::string_view text);  // "Scored" counts as ranked; a flag beside it tells the two apart
std::string TopMenuPlayEntryModeToString(TopMenuPlayEntryMode mode);
std::string TeamWinnerNumberToTeamId(int winner);

WearableSlot StringToWearableSlot(std::string_view name);
AccuracyRegion StringToAccuracyRegion(std::string_view name);  // ignores case

std::string PlatformToFeedback();  // what the help pages call this platform
}  // namespace EnumConverter
