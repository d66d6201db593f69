/*
 * Carries no data: the type itself is the whole link.
 */
#pragma once
#include "core/deeplinks/DeepLink.h"

struct TieredSpenderDeepLink : DeepLink {};
