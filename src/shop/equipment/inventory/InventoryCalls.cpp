#include "shop/equipment/inventory/InventoryCalls.h"

#include "core/strings/StringTable.h"
#include "net/api/equipment/GetInventoryRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "player/PlayerLogic.h"

namespace InventoryCalls {
enum class OnFailure { Tell, KeepQuiet };

static RoutineOf<bool> Ask(Ref<BaseCommand> parent, OnFailure onFailure) {
  const auto request = New<GetInventoryRequest>();
  const auto runner = ExecuteRequestCommand::Create(parent, request, StringTable::GetString("webrequest.getinventory"));
  runner->showFailureMessage = runner->allowAutoRetry = onFailure == OnFailure::Tell;
  co_await Call(runner);
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return false;
  PlayerLogic::UpdatePlayerInventory(*request->response);
  co_return true;
}

RoutineOf<bool> Refresh(Ref<BaseCommand> parent) { return Ask(parent, OnFailure::Tell); }
RoutineOf<bool> RefreshAfterFailure(Ref<BaseCommand> parent) { return Ask(parent, OnFailure::KeepQuiet); }
}  // namespace InventoryCalls
