#pragma once
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"
#include "engine/object/Routine.h"
#include "social/inbox/ItemInboxRepositoryData.h"

class BaseCommand;

// The item inbox of the signed-in player, kept current by downloads, pushed events and the counts of the profile.
namespace ItemInboxRepositoryManager {
void Create();  // starts listening to pushed events
inline ProcessWide<Event<void(const std::string& userId, std::int32_t count)>> CountUpdated;

RoutineOf<bool> UpdateInbox(Ref<BaseCommand> command);  // a failure leaves what was there
void UpdateCount(const std::string& userId, std::int32_t count);

std::int32_t GetInboxMailCount();
std::vector<ItemInboxRepositoryData::Item> GetInboxMailContent();  // the newest first
}  // namespace ItemInboxRepositoryManager
