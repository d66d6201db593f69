#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Lets the player choose a sponsor before a hole, or takes the one that their options name.
class SetSponsorSettingsCommand final : public TypedBaseCommand<SetSponsorSettingsCommand> {
 public:
  enum class Result { NotUsed, ManuallyUpdated, AutoActivated, AutoPurchased };

  static bool CanSelectSponsor() {
    NotBuilt("gear: when a sponsor can be chosen");
    return false;
  }

  Result result = Result::NotUsed;
  std::int32_t resultCost = 0;

 private:
  Routine RunInternal() override {
    NotBuilt("gear: choosing a sponsor");
    co_return;
  }
};
