#pragma once
#include "core/commands/BaseCommand.h"

// What a tour of several steps says first and last. The keys are those of texts.
struct TourDialog {
  const char *title, *text, *button = nullptr;
  const char* name;  // in the reports of how it is read
  Routine Show(Ref<BaseCommand> owner) const;
};
