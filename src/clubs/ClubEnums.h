#pragma once
#include "engine/data/Enumeration.h"

ENUM(CountryClubTitle, None, Recruit, Member, Owner, Director, Veteran)
ENUM(CountryClubLookingForMembers, None, AutoJoinDisabled, AutoJoinEnabled)
ENUM(CountryClubSortType, TotalMembers = 1, CreditsEarned, Name)
