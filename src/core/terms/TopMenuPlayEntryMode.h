/*
 * Names the entries that lead into play, with None at 0 for a zeroed variable.
 */
#pragma once
#include "engine/data/Enumeration.h"

ENUM(TopMenuPlayEntryMode, None, HeadToHead, Tournaments, Courses, PlayFriends, PlayVelMora, CountryClubs,
     SwingTraining, JexPuttPractice, CTTH, SpecialEvent, Shootout, HeadToHeadDevice, MatchPlay, StrokePlayMP,
     AlternateShot, Skins, WinnersCircle)
