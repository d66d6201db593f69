#pragma once
#include "core/commands/BaseCommand.h"
#include "social/inbox/ItemInboxRecords.h"

class MultiPackOpeningCommand;

// How what the server has granted reaches the player's eyes and the player's record.
namespace RewardDelivery {
void AddAttachments(MultiPackOpeningCommand& opening, const std::vector<ItemInboxMessageAttachment>& attachments);

// No event tells of new spins, scratchers or items: only the profile does.
Routine ReloadProfile(Ref<BaseCommand> parent);
}  // namespace RewardDelivery
