#pragma once
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

// The item inbox of the signed-in player.
namespace ItemInboxRepositoryManager {
void Create();
inline ProcessWide<Event<void(const std::string& userId, std::int32_t count)>> CountUpdated;
void UpdateCount(const std::string& userId, std::int32_t count);
std::int32_t GetInboxMailCount();
}  // namespace ItemInboxRepositoryManager
