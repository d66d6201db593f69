#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "avatar/WearableSlot.h"
#include "data/MaterialDef.h"
#include "events/TurfWarData.h"
#include "menu/TopMenuPlayEntryMode.h"
#include "multiplayer/MpGameIdentifier.h"
#include "play/aim/SwingType.h"
#include "play/game/GameType.h"
#include "play/game/GreenSpeed.h"
#include "progression/Tier.h"
#include "shop/catalogue/ItemCategory.h"
#include "shop/catalogue/ZazUrazLogic.h"

// Between the game's enumerations and their texts: those of servers and files, which never change, and those that the
// player reads. A text that names nothing gives the member that is usual there.
namespace EnumConverter {
std::string ZazUrazSearchToString(ItemSortOrder order);
ItemSortOrder ZazUrazSearchToEnum(std::string_view localized);

Tier StringItemToTier(std::string_view text);  // "Tour Pro", "TOURPRO"
std::string TierItemToString(Tier tier);       // "TOUR PRO"; "ALL" for the default
std::string TierItemToLocalizedString(Tier tier);
Tier LocalizedStringItemToTier(std::string_view localized);

std::string GreenSpeedToString(GreenSpeed speed, bool isShort, bool isLocalized);
std::string GreenSpeedToStringWithValue(GreenSpeed speed, bool isShort, bool hasColors);  // "Fast 9.0"
std::string GreenSpeedToStringDisplay(GreenSpeed speed);
GreenSpeed StringToGreenSpeed(std::string_view text);
std::string WindSpeedToString(WindSpeed speed);
std::string WindSpeedToStringDisplay(WindSpeed speed);
WindSpeed StringToWindSpeed(std::string_view text);

ZazUrazLogic::ZazUrazDepartment ItemTypeToZazUrazType(ItemType type);
ZazUrazLogic::ZazUrazDepartment ItemCategoryToZazUrazType(ItemCategory category);
std::string ItemCategoryToLocalizedString(ItemCategory category);
std::string ZazUrazDepartmentToLocalizedString(ZazUrazLogic::ZazUrazDepartment department);

std::string GameTypeToString(GameType type);  // localised
std::string GameModeToString(GameMode mode);
std::string GameModeToLocalizedString(GameMode mode);
GameMode StringToGameMode(std::string_view text);  // "Scored" counts as ranked; a flag beside it tells the two apart
MpGameIdentifier::HoleGroup StringToHoleGroup(std::string_view localized);
std::optional<int> TryGetHoleCount(MpGameIdentifier::HoleGroup group);  // none for any number of holes
std::string TopMenuPlayEntryModeToString(TopMenuPlayEntryMode mode);
std::string TeamWinnerNumberToTeamId(int winner);

TurfWarData::TurfWarState StringToTurfWarState(std::string_view letter);
std::string TurfWarStateToString(TurfWarData::TurfWarState state);
Season::SeasonType StringToSeasonType(std::string_view letter);
std::string SeasonTypeToString(Season::SeasonType type);
WearableSlot StringToWearableSlot(std::string_view name);
MaterialDef::MatchRule StringToMatchRule(std::string_view name);
AccuracyRegion StringToAccuracyRegion(std::string_view name);  // in any case

std::string PlatformToFeedback();  // what the help pages call this platform
}  // namespace EnumConverter
