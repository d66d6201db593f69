#pragma once
#include "avatar/ApparelItem.h"
#include "avatar/wardrobe/entries/ApparelSetBonusEntry.h"
#include "shop/gear/GearAttribute.h"

// The statistics on the card of a piece, or a word on why it has none.
class ApparelEquipmentStatsEntry final : public TemplateParts {
 public:
  Part<ApparelSetBonusEntry> setBonus{this, "setBonusEntry", Optional};

  void Init(ApparelItem item);
  void Refresh(ApparelItem item);  // after an upgrade: with the values of the level before
  Ref<ClickListener> CreateClickListener() const;
  void ShowInfo() { ShowRows(false); }  // The set bonus explains itself in their place.
  void HideInfo() { ShowRows(true); }

 private:
  void SetDescription(const ApparelItem& item);
  void ShowRows(bool show);

  PartList<GearAttribute> attributes{this, "attributes"};
  Part<Label> defaultDescription{this, "defaultDescription", Optional};
  Part<Label> noStatsDescription{this, "noStatsDescription", Optional};
};
