#pragma once
#include "menu/links/NotBuiltFeature.h"

// The challenge of a single hole with rings around its pin.
class WinnersCircleCommand final : public TypedBaseCommand<WinnersCircleCommand> {
 public:
  enum class CommandResult { Back, BundleError, PlayShot };
  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "contests: the winners' circle"); }
};
