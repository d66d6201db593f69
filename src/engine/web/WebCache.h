#pragma once
#include <cstdint>
#include <filesystem>
#include <optional>

#include "engine/web/WebHeaders.h"

// The HTTP cache on disk. `WebTransfer` looks here first.
namespace WebCache {
void Open(const std::filesystem::path& folder);  // nothing is cached before
// If the files exceed `most` bytes, the least recently used ones are deleted until `rest` bytes are left.
void SetLimits(std::uint64_t most, std::uint64_t rest);

struct Copy {
  WebHeaders headers;
  std::string body;
  bool isFresh = false;  // false: the server must be asked whether the copy is still valid
};
std::optional<Copy> Find(const std::string& url);                                       // null if missing or damaged
void Keep(const std::string& url, const WebHeaders& headers, const std::string& body);  // if the headers allow it
void Remove(const std::string& url);
}  // namespace WebCache
