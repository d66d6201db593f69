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

  // Split at single blanks; empty words stay. It belongs to the developers' tools: a player's client has nobody who
  // could give a command.
  static void Dispatch(std::string_view line);
};
