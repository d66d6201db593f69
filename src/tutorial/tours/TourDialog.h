#pragma once
#include "core/commands/BaseCommand.h"

// The first or last dialog of a tour. `title`, `text` and `button` are string keys.
struct TourDialog {
  const char *title, *text, *button = nullptr;
  const char* name;  // for the analytics
  Routine Show(Ref<BaseCommand> owner) const;
};
