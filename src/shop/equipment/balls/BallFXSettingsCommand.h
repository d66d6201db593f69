#pragma once
#include "core/commands/TypedBaseCommand.h"

class BallFXSettingsPanel;

// Lets the player choose a ball effect, in a panel beside the spin settings.
class BallFXSettingsCommand final : public TypedBaseCommand<BallFXSettingsCommand> {
 public:
  enum class Result { None, Error, Purchase, Close };
  Result result = Result::None;
  std::string groupItemId;  // of the effect to buy
  bool refillPurchase = false;

 private:
  Routine RunInternal() override;
  Routine FetchStoreItem();
  Routine HandleClick(Ref<GameObject> clicked);
  Routine ChooseFlag(std::string code);
  Routine Equip(std::string code, std::string subCode);

  Ref<BallFXSettingsPanel> fxSettingsPanel;
};
