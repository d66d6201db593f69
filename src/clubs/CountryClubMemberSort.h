#pragma once
#include "clubs/CountryClubMemberData.h"

ENUM(CountryClubMemberSortType, Username, TotalEarnings, ClubJoined, Tier, AvgScore, TotalRankedRounds, BestRound,
     DateLastPlayed, Level, Officer, Xp)

// The order of every list of members. Equal ones stand by name from a to z in both directions.
void SortMembers(std::vector<CountryClubMemberData>& members, CountryClubMemberSortType key, bool ascending);
