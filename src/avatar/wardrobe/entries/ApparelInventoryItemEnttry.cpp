/*
 * Draws a tile from its own copy of an item: picture, name, level, upgrade progress and marks.
 * Refresh redraws what an upgrade can change, while the name and the marks are drawn by Init
 * alone. A caller shows an upgrade by running UpgradeCard, UpgradeData and ResetProgress in turn,
 * so that the new numbers appear between the two animations.
 */
#include "avatar/wardrobe/entries/ApparelInventoryItemEnttry.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/object/Waits.h"
#include "engine/ui/controls/Toggle.h"
#include "shop/gear/GearLogic.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"
#include "ui/tweens/TweenSides.h"

void ApparelInventoryItemEnttry::Init(const ApparelItem& shown, const Player& owner) {
  item = shown;
  inGame = SessionLogic::InGame();
  isOwn = PlayerLogic::PlayerIsYou(owner.userId);
  if (selector) selector->entry = this;
  // Must come before the drawing calls, which ask the picture whether the piece is a default one
  // or has no asset.
  picture->Init(item, owner);
  DrawName();
  DrawPicture();
  UpgradeData();
  DrawMarks();
  upgradeSection->SetActive(ShowUpgrade());
}

void ApparelInventoryItemEnttry::Refresh() {
  RefreshItem();
  UpgradeData();
  upgradeSection->SetActive(ShowUpgrade());
}

void ApparelInventoryItemEnttry::RefreshItem() {
  // The asset id depends on the level and is worked out for the current player, so another
  // player's item keeps the id it came with.
  if (isOwn) {
    item.UpdateGearData();
    item.assetId = GearLogic::GenderAssetIdForGearLevel(item.level, *item.gear, *PlayerLogic::CurrentPlayer());
  }
  DrawPicture();
}

bool ApparelInventoryItemEnttry::ShowUpgrade() const {
  return isOwn && !inGame && !GearLogic::IsDefaultGear(item.gear->code) && GearLogic::CanItemBeUpgraded(item);
}

void ApparelInventoryItemEnttry::SetImageIcon(const std::string& assetId) {
  // Nothing resets this flag, so DrawPicture leaves the picture alone from here on.
  hasVariationIcon = true;
  picture->Show(assetId);
}

void ApparelInventoryItemEnttry::SetNoLongerNew() {
  if (newMark) newMark->SetActive(false);
}

// ---- Drawing
void ApparelInventoryItemEnttry::DrawName() {
  itemNameLabel->SetText(item.gear->DisplayName());
  if (!noItemLabel || !picture->HasNoAsset()) return;
  const std::string& slot = item.gear->slot;
  noItemLabel->SetText(StringTable::GetString(slot == "Headwear" ? "NoHat" : slot == "Glove" ? "NoGlove" : "NoGear"));
}

void ApparelInventoryItemEnttry::DrawPicture() {
  if (hasVariationIcon) return;
  const PlayerEquippedGear& worn = GearLogic::GearForView();
  const bool isWorn = isOwn && GearLogic::IsEquipped(*item.gear, worn);
  // A worn piece shows the variation the player has on, which can differ from the item's own
  // asset.
  picture->Show(isWorn ? GearLogic::EquippedAssetIdForSlot(worn, item.gear->slot) : item.assetId);
}

void ApparelInventoryItemEnttry::UpgradeData() {
  level->SetText(picture->IsDefaultItem() ? "" : GearLogic::RequiredSetBonusLevel(item.level));
  if (upgradeCost && item.upgradeCost) {
    upgradeCost->SetText(
        Format("{0} {1}", {ToText(item.upgradeCost->coinCost, "N0"), StringTable::GetString("coins")}));
  }
  DrawProgress();
}

void ApparelInventoryItemEnttry::DrawProgress() {
  const bool canGrow = item.gear->sponsor != "None";
  // A missing upgrade cost is taken as the highest level, so at most one of the two sections
  // shows. Pieces with the sponsor "None" show neither.
  progressSection->SetActive(canGrow && item.upgradeCost);
  maxLevelObject->SetActive(canGrow && !item.upgradeCost && !GearLogic::IsDefaultGear(item.gear->code));
  if (!item.upgradeCost) return;
  const std::int32_t needed = item.upgradeCost->cardCost;
  // With 3 of 4 cards the bar gets 0.75, and with 5 of 4 it gets 1.25, as nothing is clamped here.
  // A cost of zero cards counts as full, which avoids a division by zero.
  levelProgress->SetValue(needed > 0 ? float(item.cardCount) / float(needed) : 1);
  upgradeStatus->SetText(Format("{0}/{1}", {item.cardCount, needed}));
}

void ApparelInventoryItemEnttry::DrawMarks() {
  const bool isEquipped = GearLogic::IsEquipped(*item.gear, GearLogic::GearForView());
  if (newMark) newMark->SetActive(!GearLogic::HasUserSeenThisItemBefore(item.gear->code));
  if (equippedMark) equippedMark->SetActive(isEquipped);
  if (colorMark) colorMark->SetActive(GearLogic::HasColorOptions(item));
  if (auto* toggle = gameObject->Find<Toggle>(); toggle && isEquipped) toggle->Set(true);
}

// ---- The upgrade
Routine ApparelInventoryItemEnttry::UpgradeCard() {
  // Updates the item and picture, but the level and progress keep their old values until
  // UpgradeData, so the first animation plays over them.
  RefreshItem();
  upgradeSection->SetActive(false);
  co_await TweenSides::PlayAndWait(playTween, drainBarTweenGroup);
}

Routine ApparelInventoryItemEnttry::ResetProgress() {
  co_await TweenSides::PlayAndWait(playTween, levelChangeTweenGroup);
  co_await TweenSides::PlayAndWait(playTween, fillBarTweenGroup);
  co_await Seconds(0.5);
  // Hidden since UpgradeCard, the section returns only if the piece can be upgraded further.
  upgradeSection->SetActive(ShowUpgrade());
}
