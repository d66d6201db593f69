#pragma once
#include "avatar/ApparelItem.h"
#include "avatar/wardrobe/entries/ApparelSetBonusEntry.h"
#include "shop/gear/GearAttribute.h"

// The statistics on the card of a piece, or a note why there are none.
class ApparelEquipmentStatsEntry final : public TemplateParts {
 public:
  Part<ApparelSetBonusEntry> setBonus{this, "setBonusEntry", Optional};

  void Init(ApparelItem item);
  void Refresh(ApparelItem item);  // after an upgrade; also shows the previous level's values
  Ref<ClickListener> CreateClickListener() const;
  void ShowInfo() { ShowRows(false); }  // makes room for the set bonus info
  void HideInfo() { ShowRows(true); }

 private:
  void SetDescription(const ApparelItem& item);
  void ShowRows(bool show);

  PartList<GearAttribute> attributes{this, "attributes"};
  Part<Label> defaultDescription{this, "defaultDescription", Optional};
  Part<Label> noStatsDescription{this, "noStatsDescription", Optional};
};
