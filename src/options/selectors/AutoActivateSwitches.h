#pragma once
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/templates/TemplateParts.h"
#include "state/options/OptionsLogic.h"

// Two switches, for using an item without asking, and for buying it without asking. The second needs the first.
class AutoActivateSwitches : public TemplateParts {
 protected:
  using Option = OptionsLogic::AutoActivateOption;

 private:
  virtual Option Chosen() const = 0;
  virtual void Choose(Option option) = 0;
  void Created() override;
  void OnToggleChange(Toggle* changed);
  void ShowOption();

  Part<Toggle> autoActivateToggle{this, "autoActivateToggle"}, purchaseToggle{this, "purchaseToggle"};
};
