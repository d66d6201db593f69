#pragma once
#include "clubs/CountryClubMemberData.h"

ENUM(CountryClubMemberSortType, Username, TotalEarnings, ClubJoined, Tier, AvgScore, TotalRankedRounds, BestRound,
     DateLastPlayed, Level, Officer, Xp)

// Sorts every list of club members. Equal members are ordered by name from a to z in both directions.
void SortMembers(std::vector<CountryClubMemberData>& members, CountryClubMemberSortType key, bool ascending);
