#pragma once
#include "engine/data/Enumeration.h"

/* Names the slots for wearables; hair and its colour are separate entries. */
ENUM(WearableSlot, Skin, Head, Hair, Torso, Arms, Pants, Feet, Hat, HairColor, Gloves)
