/*
 * Enumerations for a club's recruiting, upgrades and sorting; sort types start at 1, not 0.
 */
#pragma once
#include "state/player/PlayerEnums.h"

ENUM(CountryClubLookingForMembers, None, AutoJoinDisabled, AutoJoinEnabled)
ENUM(CountryClubUpgradeLevel, Basic, UpgradeLevel1, UpgradeLevel2, UpgradeLevel3, UpgradeLevel4, UpgradeLevel5)
ENUM(CountryClubSortType, TotalMembers = 1, CreditsEarned, Name)
