/*
 * Adds no data to `DeepLink`; its type alone tells it apart.
 */
#pragma once
#include "core/events/DeepLink.h"

struct EarnCreditsDeepLink : DeepLink {};
