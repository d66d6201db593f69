#pragma once
#include "avatar/wardrobe/cards/ApparelEquipmentCardEntry.h"
#include "ui/BasePanel.h"

// The piece that the player wears, beside another one for the same slot. Nothing in the game uses it yet.
class ApparelComparisonPanel final : public BasePanel {
 public:
  Part<Button> backButton{this, "backButton"}, equipButton{this, "equipButton"};
  Part<Widget> equipButtonReference{this, "equipButtonReference"};

  void Init(const ApparelItem& equipped, const ApparelItem& other, bool isViewOnly);
  Ref<ClickListener> CreateClickListener() const;
  void Refresh();
  Routine UpgradeCard(ApparelItem item);

 private:
  Part<ApparelEquipmentCardEntry> currentCard{this, "currentCard"}, newCard{this, "newCard"};
};

Ref<ApparelComparisonPanel> CreateApparelComparisonPanel();
