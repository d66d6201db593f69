#pragma once
#include "menu/links/NotBuiltFeature.h"

// The player's sponsors and what they pay for.
class SponsorshipCommand final : public TypedBaseCommand<SponsorshipCommand> {
 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "sponsors"); }
};
