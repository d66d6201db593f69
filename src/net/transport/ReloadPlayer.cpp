#include "net/transport/ReloadPlayer.h"

#include "core/strings/StringTable.h"
#include "net/api/equipment/GetGearProgressRequest.h"
#include "net/api/inventory/GetPlayerInventoryItemsRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerLogic.h"

static Ref<ExecuteRequestCommand> Ask(BaseCommand* parent, const Ref<Request>& request, bool tellsOfFailure) {
  const auto runner =
      ExecuteRequestCommand::Create(parent, request, StringTable::GetString("webrequest.checkingbalance"));
  runner->showFailureMessage = tellsOfFailure;
  runner->allowCancel = CancelFlags::AfterError;
  runner->holdsBackKey = true;
  runner->Run();
  return runner;
}

RoutineOf<bool> ReloadPlayer(Ref<BaseCommand> parent, bool tellsOfFailure) {
  if (!PlayerLogic::CurrentPlayer()) co_return true;
  const auto profile = New<GetProfileRequest>(ClientSession::Instance().userId);
  profile->includeInventory = true;
  co_await Ask(parent, profile, tellsOfFailure)->Wait();
  if (profile->state != Request::State::Ok) co_return false;
  PlayerLogic::QueueMessages(*profile);
  PlayerLogic::HandleGetProfile(*profile);

  const auto items = New<GetPlayerInventoryItemsRequest>();
  const auto gear = New<GetGearProgressRequest>();
  const auto askingForItems = Ask(parent, items, false);
  const auto askingForGear = Ask(parent, gear, false);
  co_await askingForItems->Wait();
  co_await askingForGear->Wait();
  if (items->state == Request::State::Ok) PlayerLogic::SetOwnedItems(*items);
  if (gear->state == Request::State::Ok) GearLogic::HandleGearProgress(*gear->response);
  co_return true;
}
