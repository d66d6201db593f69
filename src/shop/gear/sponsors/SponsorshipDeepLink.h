/*
 * Adds a type but no data to the link that opens the sponsor screen.
 */
#pragma once
#include "core/events/DeepLink.h"

struct SponsorshipDeepLink : DeepLink {};
