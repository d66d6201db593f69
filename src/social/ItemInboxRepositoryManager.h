#pragma once
#include "core/NotBuilt.h"

// The count and content of the item inbox.
namespace ItemInboxRepositoryManager {
inline void Create() { NotBuilt("the item inbox"); }
}  // namespace ItemInboxRepositoryManager
