/*
 * Declares the panel that ApparelCurrentlyEquippedCommand drives: the command calls Init, compares
 * clicks with the public buttons and parts, and then calls back for the picker, a refresh or an
 * upgrade.
 */
#pragma once
#include "avatar/wardrobe/cards/ApparelEquipmentCardEntry.h"
#include "avatar/wardrobe/entries/ApparelSwatches.h"
#include "ui/BasePanel.h"

// The card of a worn piece, optionally with a colour picker.
class ApparelCurrentlyEquippedPanel final : public BasePanel {
 public:
  Part<Button> backButton{this, "backButton"}, colorizeButton{this, "colorizeButton"};
  Part<ApparelEquipmentCardEntry> equipmentCard{this, "equipmentCard"};
  Part<ApparelEquipmentColorPalette> colorPalette{this, "colorPalette"};

  void Init(const ApparelItem& item, bool hasColorPicker, const Player& owner, bool isViewOnly);
  Ref<ClickListener> CreateClickListener() const;
  // Both picker routines end after the fade, so await them before handling the next click.
  Routine OpenColorPicker();
  Routine CloseColorPicker();
  void Refresh();  // after a change of colour
  Routine UpgradeCard();

 private:
  Part<Label> buttonLabel{this, "buttonLabel"};
};

Ref<ApparelCurrentlyEquippedPanel> CreateApparelCurrentlyEquippedPanel();
