#pragma once
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/templates/TemplateParts.h"

class BaseCommand;

// The two switches that have a sponsor activated, and paid for, without asking. The second needs the first.
class SponsorPreferences final : public TemplateParts {
 public:
  static Ref<BaseCommand> CreateSaveCommand(BaseCommand* parent);  // tells the server what the player has chosen

 private:
  void Created() override;
  void OnToggleChange(Toggle* changed);
  void ShowOption();

  Part<Toggle> autoActivateToggle{this, "autoActivateToggle"}, purchaseToggle{this, "purchaseToggle"};
};
