#pragma once
#include <cstdint>

// What the session knows of the item inbox.
struct ItemInboxRepositoryData {
  std::int32_t count = 0;  // as the server told last
};
