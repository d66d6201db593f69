#pragma once
#include "options/selectors/AutoActivateSwitches.h"

class BaseCommand;

// Whether a sponsor is activated, and paid for, without asking.
class SponsorPreferences final : public AutoActivateSwitches {
 public:
  static Ref<BaseCommand> CreateSaveCommand(BaseCommand* parent);  // tells the server what the player has chosen

 private:
  Option Chosen() const override { return OptionsLogic::SponsorActivateOption(); }
  void Choose(Option option) override { OptionsLogic::SetSponsorActivateOption(option); }
};
