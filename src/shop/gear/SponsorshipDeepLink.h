/*
 * A link type without data of its own: the type alone carries the meaning.
 */
#pragma once
#include "core/deeplinks/DeepLink.h"

struct SponsorshipDeepLink : DeepLink {};
