#pragma once
#include "engine/ui/Label.h"
#include "ui/BasePanel.h"

// A short notice that something was saved. Who shows it takes it away again after `closeDialogDelay` seconds.
class EquipmentSavedPanel final : public BasePanel {
 public:
  enum class SaveType { Appearance, Equipment, Options, DefaultsRestored };
  void Init(SaveType type);
  static Routine ShowFor(SaveType type);  // for that long

  Value<float> closeDialogDelay{this, "closeDialogDelay", 2};

 private:
  Part<Label> textLabel{this, "textLabel"};
};

Ref<EquipmentSavedPanel> CreateEquipmentSavedPanel();
