#include "social/inbox/messages/ItemInboxMessageCommand.h"

#include "net/api/social/DeleteInboxMessageRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "shop/promotions/bonus/ClaimCommand.h"

RoutineOf<bool> ItemInboxMessageCommand::Claim() {
  const auto claim = co_await Call(ClaimCommand::Create(this, message.GetGuidForItem()));
  co_return claim->wasCollected;
}

RoutineOf<bool> ItemInboxMessageCommand::Delete() {
  const auto request = New<DeleteInboxMessageRequest>(message.GetGuidForItem());
  const std::string progress = StringTable::GetExpandedString("webrequest.deleteItemInboxRewardRequest");
  const auto runner = co_await Call(Own(ExecuteRequestCommand::Create(nullptr, request, progress)));
  co_return runner->result == ExecuteRequestCommand::Result::Success;
}

void ItemInboxMessageCommand::EndWith(const DeepLinkPtr& link) {
  result = CommandResult::DeepLink;
  deepLinkTo = link;
  Exit();
}
