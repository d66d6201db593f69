#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Beside the spin panel, lets the player choose the effect that follows their ball.
class BallFXSettingsCommand final : public TypedBaseCommand<BallFXSettingsCommand> {
 public:
  enum class Result { None, Error, Purchase, Close };
  Result result = Result::None;
  std::string groupItemId;  // of the effect to buy
  bool refillPurchase = false;

 private:
  Routine RunInternal() override {
    NotBuilt("equipment: the choice of ball effects");
    co_return;
  }
};
