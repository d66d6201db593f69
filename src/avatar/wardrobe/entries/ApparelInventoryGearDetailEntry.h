/*
 * Binds the named parts of a wardrobe card and keeps the entry type, from which HasStyles()
 * derives whether the styles row takes part. Init has to run before AttachTo, because it creates
 * the swatches that AttachTo registers.
 */
#pragma once
#include "avatar/wardrobe/entries/ApparelEquipmentStatsEntry.h"
#include "avatar/wardrobe/entries/ApparelInventoryItemEnttry.h"
#include "avatar/wardrobe/entries/ApparelRarityEntry.h"
#include "avatar/wardrobe/entries/ApparelSwatches.h"

// The wardrobe's card of one piece: its tile, statistics, colours and set, and the buttons that wear and upgrade it.
class ApparelInventoryGearDetailEntry final : public TemplateParts {
 public:
  // StyleOptionsOnly drops the statistics, wildcard note and set bonus; StatsOnly and Default both
  // leave out the styles.
  enum class EntryType { All, StatsOnly, StyleOptionsOnly, Default };
  static constexpr const char* templateName = "Wardrobe/DetailCard";

  Part<Button> equipButton{this, "equipButton"};
  Part<Widget> fteEquipReference{this, "fteEquipReference"};
  Part<ApparelInventoryItemEnttry> tile{this, "tile"};

  void Init(const ApparelItem& item, const Player& owner, EntryType type);
  void AttachTo(ClickListener& clicks) const;
  void RefreshStatus();
  void SetColorVariation(const std::string& code);
  // Empty on a card without a styles row.
  std::string MarkedVariation() const { return HasStyles() ? stylesEntry->MarkedVariation() : ""; }
  Routine UpgradeCard();

 private:
  bool HasStyles() const { return entryType == EntryType::All || entryType == EntryType::StyleOptionsOnly; }

  Part<ApparelRarityEntry> rarityEntry{this, "rarityEntry"};
  Part<ApparelEquipmentStatsEntry> statsEntry{this, "statsEntry"};
  Part<ApparelEquipmentGearStylesEntry> stylesEntry{this, "stylesEntry"};
  Part<ApparelDetailSetBonus> setBonus{this, "setBonus"};
  Part<GameObject> wildcardNote{this, "wildcardNote"};
  Part<GameObject> equippedObject{this, "equippedObject"};

  // Default has no styles, so the row stays untouched until Init.
  EntryType entryType = EntryType::Default;
};
