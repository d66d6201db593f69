#pragma once
#include "core/commands/CommandHook.h"
#include "core/commands/TypedBaseCommand.h"
#include "shop/promotions/spender/TieredSpenderLogic.h"

class TieredSpenderCommand;

// Brings up the award screen whenever the player has spent more, or reached a tier, since they last saw it.
class TieredSpenderNotificationCommand final : public TypedBaseCommand<TieredSpenderNotificationCommand> {
 private:
  using Movement = TieredSpenderLogic::CreditSpentMovement;

  Routine RunInternal() override;
  void OnCommand(const CommandHook::Words& words);
  Routine FakeUpdate(bool withNewTier);

  Ref<TieredSpenderCommand> tieredSpenderCommand;
  std::optional<Movement> pending;  // the newest model; only a faked update knows its movement already
};
