/*
 * Keeps a list of deposit promotions for the current player and renews it by request. One
 * PromotionKeeper component does the work, and the free functions do nothing, or find nothing,
 * until Create has made it. A refresh starts from the player's update event, from the timer or
 * from a caller, and all three pass through RefreshPromotions, which decides between postponing,
 * ignoring, loading and merely dropping expired entries. Loading replaces the list and then raises
 * OnPromoUpdate.
 */
#include "shop/promotions/PromoManager.h"

#include <algorithm>

#include "core/app/Globals.h"
#include "engine/data/Format.h"
#include "engine/object/Waits.h"
#include "net/api/catalogue/GetActiveDepositPromotionsRequest.h"
#include "net/transport/Send.h"
#include "services/ErrorTrackingManager.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerWide.h"

namespace PromoManager {
namespace {
constexpr double minimumRefreshTime = 5, refreshTime = 300;  // seconds

// Both ends count as active: a promotion that ends at 12:00:00 is still on at exactly that moment.
bool IsOn(const ActiveDepositPromoData& promotion) {
  const DateTime now = DateTime::UtcNow();
  return promotion.utcStart <= now && now <= promotion.utcEnd;
}

PlayerWide<std::vector<ActiveDepositPromoData>> activePromotions;  // in the server's order
PlayerWide<DateTime> lastRefreshTime;

class PromotionKeeper final : public Component {
 public:
  // Removing the old handler first keeps repeated calls for the same player from adding a second
  // one.
  void ListenTo(Player& player) {
    player.onPlayerUpdate.RemoveAll(this);
    player.onPlayerUpdate.Add(this, [this](Player&) { RefreshPromotions(false); });
  }

  // The order of the checks matters: a pause wins even over skipRefreshTimeValidation, and so does
  // a running request. The flag only lifts the minimum of five seconds between loads.
  void RefreshPromotions(bool skipRefreshTimeValidation) {
    const bool meetsMinRefreshTime = (DateTime::UtcNow() - *lastRefreshTime).TotalSeconds() > minimumRefreshTime;
    ErrorTrackingManager::LeaveBreadcrumb(
        Format("PromoManager: RefreshPromotions isRefreshPause={0} meetsMinRefreshTime={1}.",
               {isPaused, meetsMinRefreshTime}));
    if (isPaused) {
      isRefreshPending = true;
    } else if (refreshing && !refreshing->HasEnded()) {
      return;  // a request is already running
    } else if (meetsMinRefreshTime || skipRefreshTimeValidation) {
      refreshing = StartRoutine(Refresh());
    } else {
      // Too soon for another request, so the known list is only cleared of promotions outside
      // their time, and the timer starts over.
      std::erase_if(*activePromotions, std::not_fn(IsOn));
      ResetUpdateTime();
    }
  }

  void PauseRefresh(bool pause) {
    isPaused = pause;
    // The exchange clears the flag before the refresh, so several requests during a pause lead to
    // a single refresh afterwards.
    if (!pause && std::exchange(isRefreshPending, false)) RefreshPromotions(false);
  }

 private:
  Routine Refresh() {
    // No timed refresh should come due while this one is loading.
    ClearUpdateTime();
    const auto player = PlayerLogic::CurrentPlayer();
    if (!player) co_return;  // the next main menu refreshes again
    // Compares with the player at the start, so an answer that arrives after a change of player
    // isn't stored for the new one.
    const auto hasLeft = [player] { return PlayerLogic::CurrentPlayer() != player; };
    const auto request = New<GetActiveDepositPromotionsRequest>();
    const bool isLoaded =
        co_await Send(nullptr, request, {.showProgress = false, .showFailureMessage = false, .isCalledOff = hasLeft});
    if (hasLeft()) co_return;
    *lastRefreshTime = DateTime::UtcNow();
    // A pause may begin while the request runs. Waiting here keeps the list unchanged until it is
    // over.
    co_await Until([this] { return !isPaused; });
    activePromotions->clear();
    ResetUpdateTime();
    if (isLoaded && request->response) {
      std::ranges::copy_if(*request->response, std::back_inserter(*activePromotions), IsOn);
    }
    OnPromoUpdate->Raise();
  }

  // Waits until the next promotion ends, but between 5 and 300 seconds: an end in 40 seconds gives
  // 40, one in 2 seconds gives 5, one in 20 minutes gives 300. The check for an empty list is
  // needed because std::ranges::min must not get an empty range.
  double GetRefreshTime() const {
    if (activePromotions->empty()) return refreshTime;
    const DateTime soonestEnd = std::ranges::min(*activePromotions, {}, &ActiveDepositPromoData::utcEnd).utcEnd;
    return std::clamp((soonestEnd - DateTime::UtcNow()).TotalSeconds(), minimumRefreshTime, refreshTime);
  }
  void ClearUpdateTime() {
    if (refreshTimer) refreshTimer->Stop();
  }
  void ResetUpdateTime() {
    ClearUpdateTime();
    refreshTimer = StartRoutine(RefreshAfter(GetRefreshTime()));
  }
  Routine RefreshAfter(double seconds) {
    co_await Seconds(seconds);
    RefreshPromotions(false);
  }

  Ref<Run> refreshing, refreshTimer;
  bool isPaused = false, isRefreshPending = false;
};

ProcessWide<Weak<PromotionKeeper>> keeper;
}  // namespace

// Can be called repeatedly: the keeper is made again only if it has gone, while the listener is
// attached to the current player each time.
void Create() {
  if (!*keeper) *keeper = GameObject::Create("PromoManager", Globals())->Add<PromotionKeeper>();
  if (const auto& player = PlayerLogic::CurrentPlayer()) (*keeper)->ListenTo(*player);
}

void RefreshPromotions(bool skipRefreshTimeValidation) {
  if (*keeper) (*keeper)->RefreshPromotions(skipRefreshTimeValidation);
}

void PauseRefresh(bool pause) {
  if (*keeper) (*keeper)->PauseRefresh(pause);
}

std::optional<ActiveDepositPromoData> GetActivePromotion(ActiveDepositPromoData::Location location) {
  if (!*keeper) return std::nullopt;
  for (const ActiveDepositPromoData& promotion : *activePromotions) {
    // Checks the time again, since a promotion may have ended after the list was last renewed.
    if (IsOn(promotion) && promotion.IsDisplayedOnLocation(location)) return promotion;
  }
  return std::nullopt;
}
}  // namespace PromoManager
