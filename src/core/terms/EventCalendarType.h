#pragma once
#include "engine/data/Enumeration.h"

// The kinds of lists in which a player finds tournaments
ENUM(EventCalendarType, Invalid, EventCalendar, CountryClubs, ReadyGo, Bracket, FeaturedTournamentGroup, LimitedTime)
