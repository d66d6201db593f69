#include "net/transport/ReloadPlayer.h"

#include "core/strings/StringTable.h"
#include "net/api/equipment/GetGearProgressRequest.h"
#include "net/api/inventory/GetPlayerInventoryItemsRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "shop/gear/GearLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"

RoutineOf<bool> ReloadPlayer(Ref<BaseCommand> parent, bool tellsOfFailure) {
  if (!PlayerLogic::CurrentPlayer()) co_return true;
  SendOptions options{.message = StringTable::GetString("webrequest.checkingbalance"),
                      .showFailureMessage = tellsOfFailure,
                      .allowCancel = CancelFlags::AfterError,
                      .holdsBackKey = true};
  const auto profile = New<GetProfileRequest>(ClientSession::Instance().userId);
  profile->includeInventory = true;
  profile->swingDeviceType = SwingDeviceManager::swingDeviceMode();
  if (!co_await Send(parent, profile, options)) co_return false;
  PlayerLogic::QueueMessages(*profile);
  // These two are saved when their screen is left, so the server may not have heard of them yet.
  const auto passes = OptionsLogic::PassOption(), sponsor = OptionsLogic::SponsorActivateOption();
  PlayerLogic::HandleGetProfile(*profile);
  OptionsLogic::SetPassOption(passes);
  OptionsLogic::SetSponsorActivateOption(sponsor);

  options.showFailureMessage = false;
  const auto items = New<GetPlayerInventoryItemsRequest>();
  const auto gear = New<GetGearProgressRequest>();
  Send askingForItems(parent, items, options), askingForGear(parent, gear, options);
  if (co_await askingForItems) PlayerLogic::SetOwnedItems(*items);
  if (co_await askingForGear) GearLogic::HandleGearProgress(*gear->response);
  co_return true;
}
