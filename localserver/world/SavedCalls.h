#pragma once
#include <string>
#include <string_view>

// The saved world's file: a first line, and then a line for each call that has changed something. Each begins with a
// sum of what follows, by which damage is noticed: `<call sum="1c291ca3">...</call>`. Without a sum, as older files
// have it, a call is taken as it stands.
inline constexpr std::string_view kFirstLine = "<world version=\"2\"/>\n";

std::string SavedCall(const std::string& parts);

struct SavedCalls {
  std::string text;     // of all that can be read
  bool isWhole = true;  // nothing else was there, but for a last call of which only a part was written
};
SavedCalls ReadCalls(std::string_view file);
