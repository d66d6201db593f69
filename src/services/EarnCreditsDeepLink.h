/*
 * Gives this deep link its own type, adding nothing to `DeepLink`.
 */
#pragma once
#include "core/deeplinks/DeepLink.h"

struct EarnCreditsDeepLink : DeepLink {};
