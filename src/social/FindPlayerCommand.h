#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

class TopShopCheckoutGiftEntry;

// Lets the player choose who gets a gift, among their friends or by name. It destroys itself when it has ended.
class FindPlayerCommand final : public TypedBaseCommand<FindPlayerCommand> {
 public:
  static Ref<FindPlayerCommand> Create(BaseCommand* parent, TopShopCheckoutGiftEntry* /*giftEntry*/,
                                       bool /*friendMode*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override { co_return NotBuilt("friends: choosing who gets a gift"); }
  void OnExit() override { Destroy(); }
};
