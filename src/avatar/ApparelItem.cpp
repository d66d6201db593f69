#include "avatar/ApparelItem.h"

#include "core/logging/DebugUtils.h"
#include "data/FindFirst.h"
#include "shop/gear/GearLogic.h"

template <class T>
static std::optional<T> CopyIfThere(const T* found) {
  return found ? std::optional(*found) : std::nullopt;
}

ApparelItem::ApparelItem(std::string_view gearCode, std::string assetId)
    : ApparelItem(GearLogic::GearDefFor(gearCode), std::move(assetId)) {}

void ApparelItem::Init(const GearDef* def, std::string id) {
  *this = {};
  gear = CopyIfThere(def);
  assetId = std::move(id);
  UpdateGearData();
}

void ApparelItem::UpdateGearData() {
  if (!gear) return DebugUtils::LogWarning("No gear is defined for the apparel " + assetId);
  const auto* progress = GearLogic::CurrentGearProgress(gear->code);
  level = progress ? progress->gearLevel : 1;
  gearLevel = CopyIfThere(FindFirst(gear->levels, &GearDef::GearLevel::level, level));
  upgradeCost = CopyIfThere(GearLogic::UpgradeCostForGearLevelAndRarity(level, gear->itemRarity));
  cardCount = progress ? progress->gearCardCount : 0;
}
