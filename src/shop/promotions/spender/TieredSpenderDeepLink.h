/*
 * Adds a deep link type that carries no data of its own.
 */
#pragma once
#include "core/events/DeepLink.h"

struct TieredSpenderDeepLink : DeepLink {};
