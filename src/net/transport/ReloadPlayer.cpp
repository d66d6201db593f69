/*
 * Loads parts of the player's record and hands them to PlayerLogic and GearLogic. LoadPlayer turns
 * a bit mask into requests paired with functions that apply their responses, starts them together
 * and applies them in a fixed order. `isOutdated` links the direct and the late reload:
 * ReloadPlayer sets it through ReloadPlayerLater if the profile didn't arrive, Take clears it, and
 * LateReload keeps asking while it is set.
 */
#include "net/transport/ReloadPlayer.h"

#include "core/app/Globals.h"
#include "core/strings/StringTable.h"
#include "engine/object/WorldEnd.h"
#include "net/api/equipment/GetGearProgressRequest.h"
#include "net/api/equipment/GetInventoryRequest.h"
#include "net/api/inventory/GetPlayerInventoryItemsRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "shop/gear/GearLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerWide.h"

static PlayerWide<bool> isOutdated;

namespace {
// `take` reads the response of `request`, so it may run only after the request has succeeded.
struct AskedPart {
  Ref<Request> request;
  std::function<void()> take;
};
}  // namespace

static void Take(const GetProfileRequest& request) {
  // A profile without the inventory doesn't count as a full reload, so it leaves the mark and
  // LateReload goes on.
  if (request.includeInventory) *isOutdated = false;
  PlayerLogic::HandleGetProfile(request);
  PlayerLogic::QueueMessages(request);
  const GetProfileResponse& profile = *request.response;
  if (const auto& player = PlayerLogic::CurrentPlayer()) {
    player->nextLevelCreditsAward = profile.nextLevelCreditAward;
    player->nextLevelTierAward = profile.nextTierCreditAward;
  }
  if (profile.multiPlayerResultsTotals) {
    PlayerLogic::UpdateUserStatData(profile.userId, *profile.multiPlayerResultsTotals);
  }
}
RoutineOf<bool> LoadProfile(Ref<BaseCommand> parent, Ref<GetProfileRequest> request, SendOptions options) {
  if (!co_await Send(parent, request, options)) co_return false;
  Take(*request);
  co_return true;
}

RoutineOf<std::shared_ptr<const GetInventoryResponse>> LoadBag(Ref<BaseCommand> parent, SendOptions options) {
  const auto bag = New<GetInventoryRequest>();
  if (!co_await Send(parent, bag, options)) co_return nullptr;
  PlayerLogic::UpdatePlayerInventory(*bag->response);
  co_return bag->response;
}

static AskedPart AskForProfile() {
  const auto profile = New<GetProfileRequest>(ClientSession::Instance().userId);
  profile->includeInventory = true;
  profile->swingDeviceType = SwingDeviceManager::swingDeviceMode();
  return {profile, [profile] { Take(*profile); }};
}
// The profile goes first if it is asked for, because LoadPlayer judges success by the first
// request. For example, 21 = 1 + 4 + 16 gives profile, owned items and gear, in this order.
static std::vector<AskedPart> AskFor(unsigned parts) {
  std::vector<AskedPart> asked;
  if (parts & PlayerPart::Profile) asked.push_back(AskForProfile());
  if (parts & PlayerPart::Bag) {
    const auto bag = New<GetInventoryRequest>();
    asked.push_back({bag, [bag] { PlayerLogic::UpdatePlayerInventory(*bag->response); }});
  }
  if (parts & PlayerPart::Owned) {
    const auto items = New<GetPlayerInventoryItemsRequest>();
    // Rented only widens the request for owned items: 12 = 4 + 8 sends one request with rentals,
    // and 8 alone sends none.
    items->includeRentals = parts & PlayerPart::Rented;
    asked.push_back({items, [items] { PlayerLogic::SetOwnedItems(*items); }});
  }
  if (parts & PlayerPart::Gear) {
    const auto gear = New<GetGearProgressRequest>();
    asked.push_back({gear, [gear] { GearLogic::HandleGearProgress(*gear->response); }});
  }
  return asked;
}

RoutineOf<bool> LoadPlayer(Ref<BaseCommand> parent, unsigned parts, SendOptions options) {
  const std::vector<AskedPart> asked = AskFor(parts);
  std::vector<Send> sendings;
  for (const AskedPart& part : asked) {
    sendings.emplace_back(parent, part.request, options);
    // Each Send has its own copy of the options, so this silences the later requests but not the
    // first.
    options.showFailureMessage = false;
  }
  bool isFirstThere = false;
  for (std::size_t i = 0; i < asked.size(); ++i) {
    const bool isThere = co_await sendings[i];
    // Data is applied in the order of asking, even if a later reply arrives earlier. With no parts
    // the loop is skipped and the result is false.
    if (isThere) asked[i].take();
    if (i == 0) isFirstThere = isThere;
  }
  co_return isFirstThere;
}
RoutineOf<bool> LoadPlayer(Ref<BaseCommand> parent, unsigned parts) {
  return LoadPlayer(std::move(parent), parts, {.message = StringTable::GetString("webrequest.getinventory")});
}

static constexpr unsigned whatOrdersChange = PlayerPart::Profile | PlayerPart::Owned | PlayerPart::Gear;

namespace {
class LateReload final : public Component {
  void Created() override { StartRoutine(AskUntilTheyCome()); }
  Routine AskUntilTheyCome() {
    for (;;) {
      co_await Until([] { return *isOutdated && PlayerLogic::CurrentPlayer(); });
      // Remembers whose data is asked for. If the current player changes during the pause or the
      // requests, the loading stops, and one player's reply isn't applied to another.
      const auto hasLeft = [player = PlayerLogic::CurrentPlayer()] { return PlayerLogic::CurrentPlayer() != player; };
      co_await Seconds(3);
      // Another load may have cleared the mark during the pause; then the loop goes back to
      // waiting.
      if (!*isOutdated || hasLeft()) continue;
      // The result isn't needed: a success clears the mark in Take, and after a failure it stays
      // set, so the loop asks again 3 seconds later.
      co_await LoadPlayer(nullptr, whatOrdersChange,
                          {.showProgress = false, .showFailureMessage = false, .isCalledOff = hasLeft});
    }
  }
};
}  // namespace
void ReloadPlayerLater() {
  if (IsWorldEnding()) return;
  *isOutdated = true;
  // One LateReload is enough for repeated calls, since its loop never ends and watches the mark.
  if (!Globals()->FindInChildren<LateReload>()) AddService<LateReload>();
}

RoutineOf<bool> ReloadPlayer(Ref<BaseCommand> parent, bool tellsOfFailure) {
  // Without a player there is nothing to reload, which counts as success.
  if (!PlayerLogic::CurrentPlayer()) co_return true;
  const bool isKnown = co_await LoadPlayer(parent, whatOrdersChange,
                                           {.message = StringTable::GetString("webrequest.checkingbalance"),
                                            .showFailureMessage = tellsOfFailure,
                                            .allowCancel = CancelFlags::AfterError,
                                            .holdsBackKey = true});
  if (!isKnown) ReloadPlayerLater();
  co_return isKnown;
}
