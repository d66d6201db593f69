/*
 * Lists the advert networks and the moments for an interstitial advert.
 */
#pragma once
#include "engine/data/Enumeration.h"

ENUM(VideoAdProvider, None, Chartboost, LevelPlay)
ENUM(InterstitialAdVideoPlacement, LoadGame, BackNine)
