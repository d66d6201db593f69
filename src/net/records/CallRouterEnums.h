#pragma once
#include "engine/data/Enumeration.h"

// Parameter values of the call router and the store API, sent by name.
ENUM(AwardCategory, None, GameMastery, Courses, MatchPlay, FunStuff, Missions, Trophies)
ENUM(DateRangeFilter, None, Today, Past10Days, Past30Days, Past3Days, Past7Days)
ENUM(HoleLocation, Easy = 1, Medium, Hard)
ENUM(PlayerStatsCategory, None, Scoring, Driving, Approach, Putting, Tournaments, MatchPlay)
ENUM(StatsFilterType, Career, Season, Course, Tournament)
ENUM(RecommendationType, Other, MetInGame, CountyClub, FriendOfFriend, Friendly)
