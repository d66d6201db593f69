/*
 * Names the kind of a game, how it counts, which holes it covers and which gimme applies.
 */
#pragma once
#include "engine/data/Enumeration.h"

// MultiplayerBlitz is a second name for BlitzMultiplayer, both 7. New types belong before Count,
// which is 13 only because 13 values precede it.
ENUM(GameType, None, StrokePlay, SkillChallenge, MatchPlay, ReadyGo, FteDrivingRange, Facebook, BlitzMultiplayer,
     AlternateShot, Skins, Bracket, PracticePutting, WinnersCircle, Count, MultiplayerBlitz = BlitzMultiplayer)
ENUM(GameMode, Ranked = 1, Practice, Wagering, Tracked)  // how a game counts
ENUM(CourseMode, Front = 1, Back, Full, Random, Hole)    // which holes are played
ENUM(GimmeCode, Gimme_None, Gimme_Tier, Gimme_4ft, Gimme_2ft, Gimme_1ft)
