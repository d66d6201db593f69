#pragma once
#include <cstdint>
#include <filesystem>
#include <optional>

#include "engine/web/WebHeaders.h"

// Files of the web that their server lets the client keep, on disk. `WebTransfer` looks here first.
namespace WebCache {
void Open(const std::filesystem::path& folder);  // nothing is kept before
// Once the files take more than `most` bytes, those that were not used for longest go until `rest` bytes are left.
void SetLimits(std::uint64_t most, std::uint64_t rest);

struct Copy {
  WebHeaders headers;
  std::string body;
  bool isFresh = false;  // otherwise the server is asked whether it is still right
};
std::optional<Copy> Find(const std::string& url);                                       // nothing when it is damaged
void Keep(const std::string& url, const WebHeaders& headers, const std::string& body);  // if the headers allow it
void Remove(const std::string& url);
}  // namespace WebCache
