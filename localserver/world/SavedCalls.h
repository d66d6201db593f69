#pragma once
#include <string>
#include <string_view>

namespace localserver {

// The saved world's file: a first line, and then a line for each request that has changed something, with a checksum:
// `<call sum="1c291ca3">...</call>`. Lines without a checksum, from older files, are accepted.
inline constexpr std::string_view kFirstLine = "<world version=\"2\"/>\n";

std::string SavedCall(const std::string& parts);

struct SavedCalls {
  std::string text;     // all readable calls
  bool isWhole = true;  // no damage, except for an incomplete last call
};
SavedCalls ReadCalls(std::string_view file);

}  // namespace localserver
