#pragma once
#include "core/commands/TypedBaseCommand.h"

// Shows a sponsor's banner before the bonus shot. Ends at once if there is no sponsor, otherwise together with the
// shot's set-up.
class VelmoraBallPromoCommand final : public TypedBaseCommand<VelmoraBallPromoCommand> {
 public:
  Event<void()> OnAnimationComplete;

 private:
  void OnRun() override;
  Routine ShowBanner();
};
