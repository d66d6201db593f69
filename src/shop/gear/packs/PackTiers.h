#pragma once
#include "engine/draw/Color.h"
#include "net/records/SponsorPackData.h"

// How each tier of packs looks. A custom pack looks like a silver one.
namespace PackTiers {
using PackTier = SponsorPackData::PackTier;

Color ColorOf(PackTier tier);
std::size_t BoxRank(PackTier tier);      // index of the tier's box model, 0 to 3
std::string DisplayName(PackTier tier);  // localised
}  // namespace PackTiers
