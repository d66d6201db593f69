#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Guid.h"

// Gives a ball, passes or another item to a player or a club. The purchase flow that it runs pays for `giftingAction`.
class MPGiftingCommand : public TypedBaseCommand<MPGiftingCommand> {
 public:
  enum class DisplayMode { Ball, Pass, IndividualPass, Item };
  struct GiftingAction {
    DisplayMode giftType = DisplayMode::Ball;
    Guid itemId;
    std::string groupItemId;
    std::int32_t quantity = 1;
    std::string userName;
    std::int32_t totalPrice = 0;  // credits
  };

  DisplayMode mode = DisplayMode::Ball;
  GiftingAction giftingAction;

 private:
  Routine RunInternal() override {
    NotBuilt("multiplayer: choosing a gift");
    co_return;
  }
};
