#pragma once
#include "menu/links/NotBuiltFeature.h"

// Credits for watching, trying and answering something.
class EarnCreditsCommand final : public TypedBaseCommand<EarnCreditsCommand> {
 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "free credits"); }
};
