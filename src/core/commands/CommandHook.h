#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

// Debug text commands. Each subscriber gets the words of every line, and reacts if it knows the first one.
struct CommandHook {
  using Words = std::vector<std::string>;
  static inline ProcessWide<Event<void(const Words&)>> onCommand;

  // Splits the line at single spaces and keeps empty words. Only defined in builds with the developers' tools.
  static void Dispatch(std::string_view line);
};
