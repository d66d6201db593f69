#include "play/shot/ShotClock.h"

#include "core/app/FrontEnd.h"
#include "core/commands/BaseCommand.h"
#include "core/text/SteadyTime.h"
#include "engine/object/Waits.h"
#include "net/api/game/HitBallClientTimeoutRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/ServerError.h"
#include "play/hud/HUDCommand.h"
#include "play/shot/SendTurnCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"

// Returns whether a refused report ends the game here. In multiplayer games the server's clock decides, unless the game
// continues on another device.
static bool LeadsAway(const Request& refused) {
  return !GameLogic::IsMultiplayer() || FailedWith(refused, ServerError::NoSavedGame);
}

void ShotClock::Start(BaseCommand* command, HUDCommand* shownIn) {
  shot = command;
  hud = shownIn;
  countdown = StartRoutine(CountDown());
  hud->MultiplayerClockActive(true);
}

void ShotClock::Stop() {
  if (!countdown) return;
  if (GameLogic::HasGameSession()) GameLogic::StopShotTimer();
  std::exchange(countdown, nullptr)->Stop();
  if (report) report->Destroy();
  if (hud) hud->MultiplayerClockActive(false);
}

Routine ShotClock::CountDown() {
  const auto game = GameLogic::ActiveGameSession();
  const auto& deadline = game->activeShotTimeoutExpirationUtc;
  while (deadline && SteadyNow() < *deadline) co_await NextFrame();
  hasRunOut = true;
  // A conceded putt may already have ended the turn, so the report waits for the reply to such a request.
  const auto isSending = [this] { return BaseCommand::FindCommand<SendTurnCommand>(shot->gameObject) != nullptr; };
  while (shot->IsSuspended() || isSending()) co_await NextFrame();
  onRunOut.Raise();
  SendTurnCommand::KeepGameOf(shot);  // the server's game may already have a penalty that the player hasn't seen
  const auto request = New<HitBallClientTimeoutRequest>(game->gameId);
  report = SendTurnCommand::Create(
      shot, request, {.showProgress = false, .allowCancel = CancelFlags::AfterError, .shouldShowFailure = LeadsAway});
  co_await report->RunAndWait();
  if (!report->isAccepted && LeadsAway(*request)) FrontEnd::Restart();
}
