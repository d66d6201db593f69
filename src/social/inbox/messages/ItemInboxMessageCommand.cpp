/*
 * Carries out the endings that message commands share: claiming, deleting and leaving by a link.
 * Claim and Delete only report success and leave the result to the caller, while EndWith sets it
 * together with the link.
 */
#include "social/inbox/messages/ItemInboxMessageCommand.h"

#include "net/api/social/DeleteInboxMessageRequest.h"
#include "net/transport/Send.h"
#include "shop/promotions/bonus/ClaimCommand.h"

RoutineOf<bool> ItemInboxMessageCommand::Claim() {
  const auto claim = co_await Call(ClaimCommand::Create(this, message.GetGuidForItem()));
  // The claim command can finish without collecting anything, so its flag decides.
  co_return claim->wasCollected;
}

RoutineOf<bool> ItemInboxMessageCommand::Delete() {
  const auto request = New<DeleteInboxMessageRequest>(message.GetGuidForItem());
  co_return co_await Send(this, request, StringTable::GetExpandedString("webrequest.deleteItemInboxRewardRequest"));
}

// Only records the outcome; the calling routine must still return to end the command.
void ItemInboxMessageCommand::EndWith(const DeepLinkPtr& link) {
  result = CommandResult::DeepLink;
  deepLinkTo = link;
}
