/*
 * Lists the tiers upwards from Hack at 0; None is 11, so a zeroed Tier means Hack.
 */
#pragma once
#include "engine/data/Enumeration.h"

ENUM(Tier, Hack, Amateur, Pro, TourPro, Master, TourMaster, Legend, TourLegend, Champion, TourChampion, Default, None)
