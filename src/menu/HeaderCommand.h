#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// The bar above the menus: balances, the way back, what needs attention. There is one.
class HeaderCommand final : public TypedBaseCommand<HeaderCommand> {
 public:
  static Ref<HeaderCommand> Create(BaseCommand* parent) {
    if (HeaderCommand* existing = *instance) return Ref<HeaderCommand>(existing);
    const auto command = TypedBaseCommand::Create(parent);
    *instance = &*command;
    return command;
  }

 private:
  void OnRun() override { NotBuilt("the header bar"); }

  static inline ProcessWide<Weak<HeaderCommand>> instance;
};
