/*
 * Declares the panel of the equipment tour: Init sets its texts and mode objects, and
 * CreateClickListener lets the caller wait for the button.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class TopEquipmentFTEPanel final : public BasePanel {
 public:
  void Init(bool isAdvanced, bool isFirstVisit);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(okButton); }

 private:
  Part<Button> okButton{this, "okButton"};
  /* Init shows advancedModeOn with normalModeOff, or normalModeOn with advancedModeOff. */
  Part<GameObject> advancedModeOn{this, "advancedModeOn"}, advancedModeOff{this, "advancedModeOff"};
  Part<GameObject> normalModeOn{this, "normalModeOn"}, normalModeOff{this, "normalModeOff"};
  Part<Label> header{this, "header"}, description{this, "description"};
};

Ref<TopEquipmentFTEPanel> CreateTopEquipmentFTEPanel();
