/*
 * Gives this deep link its own type, without further data.
 */
#pragma once
#include "core/deeplinks/DeepLink.h"

struct SaveAccountDeepLink : DeepLink {};
