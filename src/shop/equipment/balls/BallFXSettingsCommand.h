#pragma once
#include "core/commands/TypedBaseCommand.h"

class BallFXSettingsPanel;

// Beside the spin panel, lets the player choose the effect that follows their ball.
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
