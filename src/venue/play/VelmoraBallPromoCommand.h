#pragma once
#include "core/commands/TypedBaseCommand.h"

// A sponsor's banner before the ball that can win most. Without a sponsor it ends at once; otherwise whoever sets up
// the ball ends it.
class VelmoraBallPromoCommand final : public TypedBaseCommand<VelmoraBallPromoCommand> {
 public:
  Event<void()> OnAnimationComplete;

 private:
  void OnRun() override;
  Routine ShowBanner();
};
