/*
 * Loads one item by either kind of id, with the extras that the caller chose. Success is set only
 * at the very end, so any earlier exit leaves Failed and a null wrapper.
 */
#include "shop/catalogue/GetItemRequestCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/transport/Send.h"

// The Guid becomes text, so both overloads share one path.
Ref<GetItemRequestCommand> GetItemRequestCommand::Create(BaseCommand* parent, const Guid& itemId, ItemExtras extras) {
  return Create(parent, ToText(itemId), extras);
}

Ref<GetItemRequestCommand> GetItemRequestCommand::Create(BaseCommand* parent, const std::string& gameItemId,
                                                         ItemExtras extras) {
  const auto command = TypedBaseCommand::Create(parent);
  command->itemId = gameItemId;
  command->extras = extras;
  return command;
}

Routine GetItemRequestCommand::RunInternal() {
  const auto request = New<GetItemRequest>(itemId);
  request->includeReviews = extras.includeReviews;
  request->includeRelatedItems = extras.includeRelatedItems;
  request->rollUpSets = extras.rollUpSets;
  request->returnParent = extras.returnParent;
  // A reply without an item also counts as failed. The response is read only after a successful
  // send.
  if (!co_await Send(this, request, StringTable::GetString("GettingItem")) || !request->response->item) co_return;
  result = CommandResult::Success;
  wrapper = request->response;
}
