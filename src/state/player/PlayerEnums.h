#pragma once
#include "engine/data/Enumeration.h"

ENUM(AgeStatus, Unknown, Minor, Adult)
ENUM(Gender, Female, Male)
ENUM(PlayerSegment, None, HardcoreCash, HardcoreCoin, PotentialHardcore, CasualSocial, CasualLoner)
ENUM(CountryClubTitle, None, Recruit, Member, Owner, Director, Veteran)
// How far the player got in the tutorial of the mobile client.
ENUM(MobileFTEStatus, Uninitialized, Registered, WelcomeShown = 5, WelcomeCompleted = 10, FirstShotCompleted = 15,
     SecondShotCompleted = 20, AccuracyDialogCompleted = 25, CameraZoomed = 30, AccuracyShotAimed = 35,
     CameraUnzoomed = 40, AimedShotAttempted = 45, Completed = 100, CoinsAwarded = 200)
