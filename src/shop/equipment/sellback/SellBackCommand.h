#pragma once
#include "menu/links/NotBuiltFeature.h"

// Selling clubs back to the store.
class SellBackCommand final : public TypedBaseCommand<SellBackCommand> {
 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "equipment: selling clubs back"); }
};
