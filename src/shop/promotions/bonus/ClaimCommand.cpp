/*
 * Collects the rewards of one inbox message, shows them in a pack opening and reloads the profile.
 * Callers read wasCollected afterwards; it can be true although nothing was shown, if only the
 * reply was lost.
 */
#include "shop/promotions/bonus/ClaimCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/social/CollectItemInboxRewardRequest.h"
#include "net/transport/Send.h"
#include "net/transport/Unanswered.h"
#include "shop/gear/packs/MultiPackOpeningCommand.h"
#include "shop/promotions/bonus/RewardDelivery.h"
#include "social/inbox/ItemInboxRepositoryManager.h"
#include "state/player/PlayerLogic.h"

Ref<ClaimCommand> ClaimCommand::Create(BaseCommand* parent, const std::optional<Guid>& gameEntityId) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gameEntityId = gameEntityId;
  return command;
}

static Ref<MultiPackOpeningCommand> OpeningOf(const ItemInboxReward& reward) {
  const auto opening = MultiPackOpeningCommand::Create(nullptr);
  // The loop works on copies of both lists, so the mark set on each pack does not change the
  // reply.
  for (std::vector<SponsorPackData> packs : {reward.itemInboxStorePacks, reward.itemInboxSponsorPacks}) {
    for (SponsorPackData& pack : packs) pack.isWeeklyAward = true;
    opening->AddSponsorPacks(packs);
  }
  RewardDelivery::AddAttachments(*opening, reward.attachements);
  if (reward.itemInboxShootoutPrize) opening->AddShowdownPrizes(*reward.itemInboxShootoutPrize);
  return opening;
}

Routine ClaimCommand::RunInternal() {
  if (!gameEntityId) co_return;
  const auto request = New<CollectItemInboxRewardRequest>(*gameEntityId);
  const std::string message = StringTable::GetExpandedString("webrequest.collectItemInboxRewardRequest");
  // Taken before sending, to compare after a lost reply: 5 before and 4 after means collected, 5
  // and 5 means not.
  const std::int32_t messages = ItemInboxRepositoryManager::GetInboxMailCount();
  if (!co_await Send(nullptr, request, message)) {
    // If only the reply was lost, the message has left the inbox, and the player has its rewards.
    wasCollected = IsUnanswered(*request) && ItemInboxRepositoryManager::GetInboxMailCount() < messages;
    co_return;
  }
  // Set before the opening, so it holds even if the command is ended while the cards are showing.
  wasCollected = true;
  co_await Call(Own(OpeningOf(request->response->itemInboxReward)));
  PlayerLogic::PlayerUpdate();
  co_await RewardDelivery::ReloadProfile(Ref<BaseCommand>(this));
}
