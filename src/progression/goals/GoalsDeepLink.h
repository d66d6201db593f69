/*
 * Adds no data; the type alone tells where to go.
 */
#pragma once
#include "core/events/DeepLink.h"

struct GoalsDeepLink : DeepLink {};
