#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

// Debug text commands. Whoever subscribes gets the words of every line and answers to its own first word.
struct CommandHook {
  using Words = std::vector<std::string>;
  static inline ProcessWide<Event<void(const Words&)>> onCommand;

  static void Dispatch(std::string_view line);  // split at single blanks; empty words stay
};
