#pragma once
#include "engine/ui/Label.h"
#include "ui/BasePanel.h"

// A short notice, for example that something was saved or copied. Closes after `closeDialogDelay` seconds.
class EquipmentSavedPanel final : public BasePanel {
 public:
  enum class SaveType { Appearance, Equipment, Options, DefaultsRestored, Copied, CodeRedeemed };
  void Init(SaveType type);
  static Ref<EquipmentSavedPanel> ShowOnce(SaveType type);
  static Ref<EquipmentSavedPanel> ShowText(const std::string& text);  // without the check mark

  Value<float> closeDialogDelay{this, "closeDialogDelay", 2};

 private:
  Routine CloseAfterDelay();

  Part<GameObject> check{this, "check"};
  Part<Label> textLabel{this, "textLabel"};
};

Ref<EquipmentSavedPanel> CreateEquipmentSavedPanel();
