#pragma once
#include "core/commands/BaseCommand.h"
#include "social/inbox/ItemInboxRecords.h"

class MultiPackOpeningCommand;

// Shows rewards that the server has granted, and updates the player's record.
namespace RewardDelivery {
void AddAttachments(MultiPackOpeningCommand& opening, const std::vector<ItemInboxMessageAttachment>& attachments);

// Needed for new spins, scratchers and items, which no event reports.
Routine ReloadProfile(Ref<BaseCommand> parent);
}  // namespace RewardDelivery
