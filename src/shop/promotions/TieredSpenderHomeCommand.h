/*
 * Its whole run is the routine from NotBuiltFeature, which gets this command and a description.
 */
#pragma once
#include "menu/links/NotBuiltFeature.h"

// The event that rewards spending.
class TieredSpenderHomeCommand final : public TypedBaseCommand<TieredSpenderHomeCommand> {
 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "rewards for spending"); }
};
