#pragma once
#include "options/selectors/AutoActivateSwitches.h"

class BaseCommand;

// Switches for activating, and paying for, a sponsor automatically.
class SponsorPreferences final : public AutoActivateSwitches {
 public:
  static Ref<BaseCommand> CreateSaveCommand(BaseCommand* parent);  // saves the choice on the server

 private:
  Option Chosen() const override { return OptionsLogic::SponsorActivateOption(); }
  void Choose(Option option) override { OptionsLogic::SetSponsorActivateOption(option); }
};
