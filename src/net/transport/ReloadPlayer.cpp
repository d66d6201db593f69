#include "net/transport/ReloadPlayer.h"

#include "core/app/Globals.h"
#include "core/strings/StringTable.h"
#include "engine/object/WorldEnd.h"
#include "net/api/equipment/GetGearProgressRequest.h"
#include "net/api/inventory/GetPlayerInventoryItemsRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "shop/gear/GearLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerWide.h"

static PlayerWide<bool> isOutdated;

static RoutineOf<bool> Reload(Ref<BaseCommand> parent, SendOptions options) {
  const auto profile = New<GetProfileRequest>(ClientSession::Instance().userId);
  profile->includeInventory = true;
  profile->swingDeviceType = SwingDeviceManager::swingDeviceMode();
  if (!co_await Send(parent, profile, options)) co_return false;
  *isOutdated = false;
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

namespace {
class LateReload final : public Component {
  void Created() override { StartRoutine(AskUntilTheyCome()); }
  Routine AskUntilTheyCome() {
    for (;;) {
      co_await Until([] { return *isOutdated && PlayerLogic::CurrentPlayer(); });
      const auto hasLeft = [player = PlayerLogic::CurrentPlayer()] { return PlayerLogic::CurrentPlayer() != player; };
      co_await Seconds(3);
      if (!*isOutdated || hasLeft()) continue;
      co_await Reload(nullptr, {.showProgress = false, .showFailureMessage = false, .isCalledOff = hasLeft});
    }
  }
};
}  // namespace
void ReloadPlayerLater() {
  if (IsWorldEnding()) return;
  *isOutdated = true;
  if (!Globals()->FindInChildren<LateReload>()) AddService<LateReload>();
}

RoutineOf<bool> ReloadPlayer(Ref<BaseCommand> parent, bool tellsOfFailure) {
  if (!PlayerLogic::CurrentPlayer()) co_return true;
  const bool isKnown = co_await Reload(parent, {.message = StringTable::GetString("webrequest.checkingbalance"),
                                                .showFailureMessage = tellsOfFailure,
                                                .allowCancel = CancelFlags::AfterError,
                                                .holdsBackKey = true});
  if (!isKnown) ReloadPlayerLater();
  co_return isKnown;
}
