/*
 * Defines the two kinds of pass as one enumeration.
 */
#pragma once
#include "engine/data/Enumeration.h"

ENUM(PassType, Pass, SuperPass)
