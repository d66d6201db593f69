/*
 * Asks the store which option of an item's group suits the current player, and keeps the reply in
 * `groupItem`.
 */
#include "shop/catalogue/GetItemGroupItemByUserLevelCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetItemGroupItemByUserLevelRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/store/ApiError.h"
#include "shop/catalogue/Item.h"
#include "state/player/PlayerLogic.h"

Ref<GetItemGroupItemByUserLevelCommand> GetItemGroupItemByUserLevelCommand::Create(BaseCommand* parent,
                                                                                   std::shared_ptr<const Item> item) {
  const auto command = TypedBaseCommand::Create(parent);
  command->item = std::move(item);
  return command;
}

Routine GetItemGroupItemByUserLevelCommand::RunInternal() {
  // An item outside any group has no options, so the command ends as Invalid without a request.
  if (!item->itemGroupGuid) {
    result = CommandResult::Invalid;
    co_return;
  }
  const Player& player = *PlayerLogic::CurrentPlayer();
  // An id of 0 means none is known; the username then identifies the player.
  const auto request = New<GetItemGroupItemByUserLevelRequest>(
      *item->itemGroupGuid, player.csUserId ? std::to_string(player.csUserId) : player.username);
  // Every error but this one is a fault. With this one no failure is shown and `result` stays
  // None, as after a success.
  const auto isFault = Except(ApiError::ZazUraz_RecipientLevelInvalid);
  const std::string message = StringTable::GetString("GettingItemDetails");
  if (!co_await Send(this, request, {.message = message, .shouldShowFailure = isFault}) && isFault(*request)) {
    result = CommandResult::Invalid;
  }
  groupItem = request->response;
}
