#include "play/hud/ScreensInFront.h"

#include <algorithm>
#include <limits>
#include <ranges>

#include "core/config/MobileConfigRepository.h"
#include "core/events/KeysOff.h"
#include "core/text/SteadyTime.h"
#include "engine/object/Clock.h"
#include "engine/object/Guard.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/HUDMenu.h"
#include "play/shot/SendTurnCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

static std::optional<SteadyTime> ClockThatRanOut() {
  if (!GameLogic::IsMultiplayer() || !ScreensInFront::HasShotTimerExpired()) return {};
  return GameLogic::Game().activeShotTimeoutExpirationUtc;
}

InFront::InFront(HUDCommand* hud, BaseCommand* screen, Takes takes)
    : screens(hud->inFront), screen(screen), takes(takes), clockBefore(ClockThatRanOut()) {
  screens->Open(this);
}
InFront::~InFront() {
  if (IsThere(screens)) RunGuarded(screens, [this] { screens->Close(this); });
}

ScreensInFront::ScreensInFront(HUDCommand* hud) : hud(hud) {}

bool ScreensInFront::StopsPlay() const {
  return std::ranges::any_of(open, [](const InFront* place) { return place->takes != InFront::Takes::Panels; });
}
void ScreensInFront::Open(const InFront* place) {
  const bool isStopped = StopsPlay();
  open.push_back(place);
  hud->OnScreenOpened();
  if (!isStopped && StopsPlay()) hud->onNotify.Raise(HUDCommand::Notification::Activated);
}
void ScreensInFront::Close(const InFront* place) {
  const bool wasStopped = StopsPlay();
  std::erase(open, place);
  if (hud->IsLeaving()) return;
  if (wasStopped && !StopsPlay()) hud->onNotify.Raise(HUDCommand::Notification::Deactivated);
  if (IsEmpty()) hud->OnScreensClosed();
}

// ---- Time limits in live matches

bool ScreensInFront::HasShotTimerExpired() {
  const auto& expiration = GameLogic::Game().activeShotTimeoutExpirationUtc;
  return expiration && *expiration < SteadyNow();
}

// Seconds until a page has to close, to leave the player time for the shot. Infinite if the player's shot clock isn't
// running.
static double SecondsUntilShot() {
  constexpr double forShot = 5;
  const auto& expiration = GameLogic::Game().activeShotTimeoutExpirationUtc;
  const bool isDue = GameLogic::IsMultiplayer() && expiration && GameLogic::IsLocalPlayerActive() &&
                     !ScreensInFront::HasShotTimerExpired();
  return isDue ? (*expiration - SteadyNow()).TotalSeconds() - forShot : std::numeric_limits<double>::infinity();
}

double ScreensInFront::SecondsForPage() {
  constexpr double least = 0.1;
  return std::clamp(SecondsUntilShot(), least, double(MobileConfigRepository::Vars().multiplayer.dialogTimeout));
}

bool ScreensInFront::HasTimeForPage() {
  constexpr double shortest = 3;  // seconds needed to read a page
  return SecondsUntilShot() >= shortest;
}

// While a ball flies no shot clock runs, but an open screen pauses the flight, and the others wait for the next shot.
bool ScreensInFront::HoldsUpOthers() const {
  if (!StopsPlay() || !GameLogic::IsMultiplayer() || GameLogic::IsVelMoraGame()) return false;
  return !GameLogic::Game().activeShotTimeoutExpirationUtc || HasShotTimerExpired();
}

// The menu closes when any player's shot clock expires, other screens only with the player's own.
bool ScreensInFront::IsTimeOver(const InFront& place) const {
  const bool hasClock =
      GameLogic::IsMultiplayer() && GameLogic::Game().activeShotTimeoutExpirationUtc != place.clockBefore;
  if (place.takes == InFront::Takes::All && hasClock && SecondsUntilShot() <= 0) return true;
  const bool endsWithClock = hud->menu->IsOpen() || GameLogic::IsLocalPlayerActive();
  if (endsWithClock && hasClock && HasShotTimerExpired()) return true;
  // Many screens show a countdown of their own, which begins once they have loaded.
  constexpr double loading = 2;
  const double longest = MobileConfigRepository::Vars().multiplayer.dialogTimeout;
  return timeWithoutClock >= longest + (place.takes == InFront::Takes::All ? loading : 0);
}

// A request under way may end the turn, so its screen stays open until the reply, but not for an error dialog.
static bool IsSending(const BaseCommand& screen) {
  const BaseCommand* sending = BaseCommand::FindCommand<SendTurnCommand>(screen.gameObject);
  if (!sending) sending = BaseCommand::FindCommand<ExecuteRequestCommand>(screen.gameObject);
  return sending && !BaseCommand::FindCommand<ErrorDialogCommand>(sending->gameObject);
}

Routine ScreensInFront::FinishOrder() {
  constexpr double patience = 10, forReceipt = 3;
  const double latest = Clock::Time() + patience;
  for (double end = 0; SecondsUntilShot() > 0; co_await NextFrame()) {
    const bool isOrdering = KeysOff::IsMuted(KeysOff::Which::BackKey);
    if (isOrdering && Clock::Time() < latest) end = Clock::Time() + forReceipt;
    if (Clock::Time() >= end) co_return;
  }
}

void ScreensInFront::Update() {
  timeWithoutClock = HoldsUpOthers() ? timeWithoutClock + Clock::UnscaledDeltaTime() : 0;
  for (const InFront* place : open | std::views::reverse) {
    BaseCommand* const screen = place->screen;
    if (!screen) continue;
    if (screen->GetState() >= BaseCommand::State::Exited) return;  // the screen below has yet to handle its result
    if (place->takes != InFront::Takes::Panels && IsTimeOver(*place) && !IsSending(*screen)) screen->Exit();
    return;
  }
}
