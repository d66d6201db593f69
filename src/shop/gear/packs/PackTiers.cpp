/*
 * Maps a pack tier to its colour, box model and name. ColorOf and BoxRank both read LookOf, so a
 * tier's colour and box are changed in one place.
 */
#include "shop/gear/packs/PackTiers.h"

#include "core/strings/StringTable.h"

namespace PackTiers {
struct Look {
  Color color;
  std::size_t boxRank;
};
static Look LookOf(PackTier tier) {
  switch (tier) {
    case PackTier::Bronze: return {Color::FromBytes(219, 144, 88), 0};
    case PackTier::Gold: return {Color::FromBytes(244, 185, 56), 2};
    case PackTier::Platinum: return {Color::FromBytes(150, 226, 240), 3};
    // Shares box model 2 with Gold and differs from it in colour.
    case PackTier::MaxEpic: return {Color::FromBytes(196, 140, 255), 2};
    // Both leave the switch for the return below.
    case PackTier::Silver:
    case PackTier::Custom: break;
  }
  return {Color::FromBytes(196, 212, 222), 1};
}

Color ColorOf(PackTier tier) { return LookOf(tier).color; }
std::size_t BoxRank(PackTier tier) { return LookOf(tier).boxRank; }
std::string DisplayName(PackTier tier) { return StringTable::GetString("sponsor." + std::string(NameOf(tier))); }
}  // namespace PackTiers
