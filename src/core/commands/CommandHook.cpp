/*
 * Splits a debug line into words and raises them to all subscribers: "a  b" gives "a", "" and "b".
 */
#include "core/commands/CommandHook.h"

void CommandHook::Dispatch(std::string_view line) {
  Words words;
  for (auto blank = line.find(' '); blank != line.npos; blank = line.find(' ')) {
    words.emplace_back(line.substr(0, blank));
    line.remove_prefix(blank + 1);
  }
  words.emplace_back(line);
  onCommand->Raise(words);
}
