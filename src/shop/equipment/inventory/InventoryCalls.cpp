/*
 * Requests the player's possessions and hands successful replies to `PlayerLogic`. Both refreshes
 * of clubs and balls run through one routine and differ in how a failure is treated. The owned
 * items are requested without a parent command.
 */
#include "shop/equipment/inventory/InventoryCalls.h"

#include "core/commands/BaseCommand.h"
#include "core/strings/StringTable.h"
#include "net/api/equipment/GetInventoryRequest.h"
#include "net/api/inventory/GetPlayerInventoryItemsRequest.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"

namespace InventoryCalls {
enum class OnFailure { Tell, KeepQuiet };

static RoutineOf<bool> AskForClubsAndBalls(Ref<BaseCommand> parent, OnFailure onFailure) {
  // One flag governs both the failure message and the automatic retry, so a quiet refresh isn't
  // retried automatically either.
  const bool tells = onFailure == OnFailure::Tell;
  const auto request = New<GetInventoryRequest>();
  if (!co_await Send(parent, request,
                     {.message = StringTable::GetString("webrequest.getinventory"),
                      .showFailureMessage = tells,
                      .allowAutoRetry = tells})) {
    co_return false;
  }
  // Reached only after success; otherwise the former inventory stays in the record.
  PlayerLogic::UpdatePlayerInventory(*request->response);
  co_return true;
}

RoutineOf<bool> Refresh(Ref<BaseCommand> parent) { return AskForClubsAndBalls(parent, OnFailure::Tell); }

Routine RefreshAfterFailure(Ref<BaseCommand> parent) { co_await AskForClubsAndBalls(parent, OnFailure::KeepQuiet); }

Routine LoadOwnedItems() {
  const auto request = New<GetPlayerInventoryItemsRequest>();
  co_await RequestHandler::Execute(request);
  // Without a response the items known so far are kept.
  if (request->response) PlayerLogic::SetOwnedItems(*request);
}
}  // namespace InventoryCalls
