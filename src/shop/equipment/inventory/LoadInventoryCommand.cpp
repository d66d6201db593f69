/*
 * Requests the player's items with the options set on the command, stores them in the player's
 * record and tells listeners how it went. Set the options and add the listeners before the command
 * runs.
 */
#include "shop/equipment/inventory/LoadInventoryCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/inventory/GetPlayerInventoryItemsRequest.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"

Ref<LoadInventoryCommand> LoadInventoryCommand::CreateForceUpdateWithRentals(BaseCommand* parent) {
  const auto command = Create(parent);
  command->forceUpdate = command->includeRentals = true;
  return command;
}

Routine LoadInventoryCommand::RunInternal() {
  // Leaves `itemList` null, so a caller that gets no event must use the items already in the
  // player's record.
  if (!forceUpdate && PlayerLogic::PlayerHasInventory()) co_return;
  const auto request = New<GetPlayerInventoryItemsRequest>();
  request->includeRentals = includeRentals;
  request->itemType = itemType;
  const std::string message = StringTable::GetString("rentalNotice.Remove");
  const bool wasLoaded =
      co_await Send(this, request, {.message = message, .allowAutoRetry = false}) && request->response;
  if (wasLoaded) {
    itemList = std::make_shared<ItemList>(*request->response);
    PlayerLogic::SetOwnedItems(*request);
  }
  // Raised last, so that listeners find `itemList` and the player's record filled.
  OnGetPlayerInventory.Raise(wasLoaded);
}
