#pragma once
#include "avatar/wardrobe/entries/ApparelEquipmentStatsEntry.h"
#include "avatar/wardrobe/entries/ApparelInventoryItemEnttry.h"
#include "avatar/wardrobe/entries/ApparelRarityEntry.h"

// The card of a piece outside the wardrobe: its tile, its rarity and its statistics.
class ApparelEquipmentCardEntry final : public TemplateParts {
 public:
  Part<ApparelInventoryItemEnttry> tile{this, "tile"};
  Part<ApparelEquipmentStatsEntry> itemStats{this, "statsEntry"};

  void Init(const ApparelItem& item, const Player& owner, bool isViewOnly);  // view only: without statistics
  void Refresh() { tile->Refresh(); }
  void ResetCard();  // after an upgrade
  Ref<ClickListener> CreateClickListener() const;

 private:
  Part<ApparelRarityEntry> rarityEntry{this, "rarityEntry"};
  Part<GameObject> viewOnlyBlock{this, "viewOnlyBlock"};
};
