/*
 * Shows one colour of a piece as a swatch, locked until the piece reaches the required level.
 */
#include "avatar/wardrobe/entries/ApparelEquipmentVariationEntry.h"

#include "data/images/ImageLoader.h"
#include "engine/ui/touch/Collider.h"
#include "shop/gear/GearLogic.h"

static std::int32_t LevelThatUnlocks(const GearDef& gear, const std::string& assetId) {
  const auto found = std::ranges::find_if(
      gear.levels, [&](const GearDef::GearLevel& level) { return std::ranges::count(level.assetUnlocks, assetId); });
  // The first level that lists the asset counts; 0 means that no level unlocks it.
  return found == gear.levels.end() ? 0 : found->level;
}

void ApparelEquipmentVariationEntry::Init(const ApparelItem& item, const std::string& code,
                                          std::int32_t unlockPosition) {
  variationCode = code;
  // Must be set before RefreshLockedState compares it. With a position of 3, a level 2 piece is
  // locked and a level 3 piece isn't. The label takes its level from the gear definition instead.
  itemLevel = unlockPosition;
  levelLabel->SetText(GearLogic::RequiredSetBonusLevel(LevelThatUnlocks(*item.gear, code)));
  ImageLoader::Load(this, GearLogic::WearableIconSmallUrl(code), texture);
  RefreshLockedState(item);
}

void ApparelEquipmentVariationEntry::RefreshLockedState(const ApparelItem& item) {
  isUnlocked = item.level >= itemLevel;
  lockedObject->SetActive(!isUnlocked);
  // A locked swatch loses its collider, so it takes no touches.
  gameObject->Find<Collider>()->SetEnabled(isUnlocked);
}

std::string ApparelEquipmentVariationEntry::VariationDescription() const {
  return GearLogic::GearAssetDescription(variationCode);
}

// Pairs with the Load in Init, which was given this entry as its owner.
void ApparelEquipmentVariationEntry::Destroyed() { ImageLoader::Remove(this); }
