#include "avatar/ApparelItem.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/FindFirst.h"
#include "shop/gear/GearLogic.h"

template <class T>
static std::optional<T> CopyIfThere(const T* found) {
  return found ? std::optional(*found) : std::nullopt;
}

ApparelItem::ApparelItem(std::string_view gearCode, std::string assetId)
    : ApparelItem(GearLogic::GearDefFor(gearCode), std::move(assetId)) {}

ApparelItem ApparelItem::Of(const Player& owner, std::string_view gearCode, std::string assetId) {
  ApparelItem item(gearCode, std::move(assetId));
  const auto* progress = GearLogic::GearProgressOf(owner, gearCode);
  if (item.gear) item.SetProgress(progress ? progress->gearLevel : 1, progress ? progress->gearCardCount : 0);
  return item;
}

void ApparelItem::Init(const GearDef* def, std::string id) {
  *this = {};
  gear = CopyIfThere(def);
  assetId = std::move(id);
  UpdateGearData();
}

void ApparelItem::UpdateGearData() {
  if (!gear) return DebugUtils::LogWarning("No gear is defined for the apparel " + assetId);
  const auto* progress = GearLogic::CurrentGearProgress(gear->code);
  SetProgress(progress ? progress->gearLevel : 1, progress ? progress->gearCardCount : 0);
}

void ApparelItem::SetProgress(std::int32_t newLevel, std::int32_t cards) {
  level = newLevel;
  gearLevel = CopyIfThere(FindFirst(gear->levels, &GearDef::GearLevel::level, level));
  upgradeCost = CopyIfThere(GearLogic::FindNextUpgrade(*gear, level));
  cardCount = cards;
}
