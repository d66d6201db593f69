#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Guid.h"
#include "menu/links/NotBuiltFeature.h"
#include "social/gifts/GiftingRecipient.h"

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
  GiftingRecipient player;
  std::string gameItemId;  // of a ball or an item; passes need none
  bool showError = false;
  GiftingAction giftingAction;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "multiplayer: choosing a gift"); }
};
