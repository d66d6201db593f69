#include "net/transport/game/SessionRecovery.h"

#include "core/app/FrontEnd.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "data/RefreshExternalStringsCommand.h"
#include "data/update/UpdateCommand.h"
#include "net/api/game/GetStatsInGameRequest.h"
#include "net/api/multiplayer/GetSavedMpGameRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/session/AutoLoginRequest.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ClientSession.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "net/transport/Unanswered.h"
#include "net/transport/game/EnqueueClientCommand.h"
#include "net/transport/game/Patience.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/SavedGameMatch.h"
#include "play/world/HoleSession.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"

static constexpr double clientIdTimeoutPeriod = 15 * 60;  // seconds in the background
static constexpr int mostSteps = 12;   // ends the recovery if the server's replies contradict each other
static constexpr double patience = 5;  // seconds without any reply before the recovery is postponed
static constexpr double longestPause = 60;

void SessionRecovery::ApplicationPaused(bool isPaused) {
  if (isPaused) {
    lastBackgroundTime = Clock::RealTimeWithSleep();
    return;
  }
  if (Clock::RealTimeWithSleep() - lastBackgroundTime >= clientIdTimeoutPeriod) hasClientIdTimedOut = true;
  if (state != State::WaitingForErrorDialog && state != State::WaitingForRestart) Recover(State::WaitingForUpdate);
}

void SessionRecovery::RenewSession() {
  ExpireSession();
  Recover(State::ResumingSession);
}
void SessionRecovery::GiveUp() { Recover(CannotRecover()); }
void SessionRecovery::Forget() {
  hasClientIdTimedOut = false;
  Recover(State::ProcessingQueue);
}

void SessionRecovery::Stop() {
  if (recovery) std::exchange(recovery, nullptr)->Stop();
  for (const auto& child : gameObject->Children()) child->Destroy();  // commands that it was waiting for
}

void SessionRecovery::Recover(Step first) {
  Announce();
  RecoverSilently(first);
}
void SessionRecovery::RecoverSilently(Step first) {
  Stop();
  state = first.state;
  putOffAt.reset();
  recovery = StartRoutine(RunSteps(first));
}
void SessionRecovery::Announce() {
  if (!std::exchange(isAnnounced, true)) queue->onNotification.Raise(Notification::BeginSessionRecovery);
}

// Postpones the recovery instead of waiting for a connection, because it stops the queue that sends shots.
SessionRecovery::Step SessionRecovery::Postpone() {
  putOffAt = Clock::RealTime();
  return State::ProcessingQueue;
}

// Repeats a postponed recovery once the server has replied to anything. Without a session there may be no other
// requests to wait for.
void SessionRecovery::Update() {
  if (!putOffAt || IsUnderWay() || Clock::RealTime() < *putOffAt + pause) return;
  const auto& transport = RavorerRequestHandler::Instance();
  if (transport.lastAnswerTime <= *putOffAt && transport.sessionId) return;
  pause = std::min(2 * pause, longestPause);
  RecoverSilently(hasClientIdTimedOut ? State::WaitingForEnqueueClient : SessionStep());
}

Routine SessionRecovery::RunSteps(Step step) {
  const int number = ++recoveries;
  for (int steps = 0; step.state != State::ProcessingQueue; ++steps) {
    if (steps == mostSteps) step = CannotRecover();
    state = step.state;
    switch (state) {
      case State::WaitingForUpdate: step = co_await UpdateClient(); break;
      case State::WaitingForEnqueueClient: step = co_await Admit(); break;
      case State::VerifyingSession: step = co_await VerifySession(); break;
      case State::ResumingSession: step = co_await ResumeSession(); break;
      case State::GettingProfile: step = co_await GetProfile(); break;
      case State::VerifyingGame: step = co_await VerifyGame(); break;
      default: co_await ShowErrorAndRestart(step); co_return;
    }
    if (number != recoveries) co_return;  // An event handler has started a new recovery.
  }
  if (!putOffAt) pause = shortestPause;
  if (std::exchange(isAnnounced, false)) queue->onNotification.Raise(Notification::EndSessionRecovery);
  state = State::ProcessingQueue;
}

RoutineOf<SessionRecovery::Step> SessionRecovery::UpdateClient() {
  queue->onNotification.Raise(Notification::BeginClientUpdate);
  const auto check = UpdateCommand::Create(queue);
  check->importance = Importance::Decoration;  // If the check fails, the home menu repeats it.
  check->Run();
  co_await Until([check] { return !check->Wait().KeepWaiting() || check->IsUnanswered(patience); });
  check->Destroy();
  queue->onNotification.Raise(Notification::EndClientUpdate);
  co_return hasClientIdTimedOut ? State::WaitingForEnqueueClient : SessionStep();
}

// Errors that the recovery handles aren't shown to the player.
static bool IsNews(const Request& failed) {
  using namespace ServerError;
  const auto isUnexpected = Except(SessionExpired, ActorSessionExpired, NoSavedGame);
  return IsAnswered(failed) && isUnexpected(failed);
}
static SendOptions ImmediateOptions() {
  return {.showProgress = false, .allowAutoRetry = false, .shouldShowFailure = IsNews};
}

RoutineOf<SessionRecovery::Step> SessionRecovery::Admit() {
  const auto admission = EnqueueClientCommand::Create(queue);
  admission->options = ImmediateOptions();
  admission->patience = patience;
  co_await Call(admission);
  if (!admission->isAdmitted) co_return Postpone();
  hasClientIdTimedOut = false;
  co_return SessionStep();
}

SessionRecovery::State SessionRecovery::SessionStep() {
  if (!ClientSession::Instance().isLoggedIn) return State::ProcessingQueue;
  return RavorerRequestHandler::Instance().sessionId ? State::VerifyingSession : State::ResumingSession;
}
SessionRecovery::State SessionRecovery::ProfileStep() {
  return ClientSession::Instance().activePlayer ? State::GettingProfile : State::ProcessingQueue;
}

RoutineOf<SessionRecovery::Step> SessionRecovery::VerifySession() {
  const auto call = co_await FetchEvents();
  co_return call->state == Request::State::Ok ? ProfileStep() : StepAfterFailure(*call);
}
// The server may send its events only once. So a call that is under way goes on when a new recovery begins, which stops
// all commands below the queue. The error dialog of an earlier recovery's call closes.
RoutineOf<Ref<GetEventsRequest>> SessionRecovery::FetchEvents() {
  return PollGameServerEventsCommand::FetchBy(
      [self = Weak<SessionRecovery>(this), number = recoveries](Ref<GetEventsRequest> call) {
        return SendImmediately(
            call, {}, [=] { return call->state != Request::State::Active && (!self || self->recoveries != number); });
      });
}

RoutineOf<SessionRecovery::Step> SessionRecovery::ResumeSession() {
  const auto request = New<AutoLoginRequest>();
  if (!co_await SendImmediately(request)) co_return StepAfterFailure(*request);
  RavorerRequestHandler::Instance().sessionId = request->response->sessionId;
  ClientSession::Instance().sessionId = request->response->sessionId;
  ClientSession::Instance().userIdToStatDataMap.clear();
  co_return ProfileStep();
}

RoutineOf<SessionRecovery::Step> SessionRecovery::GetProfile() {
  const auto request = New<GetProfileRequest>(ClientSession::Instance().userId);
  if (!co_await SendImmediately(request)) co_return StepAfterFailure(*request);
  PlayerLogic::HandleGetProfile(*request);
  RefreshExternalStringsCommand::FetchIfMissing(queue);
  co_return State::VerifyingGame;
}

static bool IsNeverSaved(const GameSession& game) {
  return game.gameType == GameType::PracticePutting || game.gameType == GameType::WinnersCircle ||
         ClientSession::Instance().ActiveVelmoraGameSession();
}

RoutineOf<SessionRecovery::Step> SessionRecovery::VerifyGame() {
  const ClientSession& session = ClientSession::Instance();
  if (session.activePlayer->hasSavedGame) co_return co_await VerifySavedGame();
  if (session.activePlayer->hasSavedMpGame) co_return co_await VerifySavedMultiplayerGame();
  if (!session.activeGameSession || IsNeverSaved(*session.activeGameSession)) co_return State::ProcessingQueue;
  co_return co_await VerifyUnsavedGame(session.activeGameSession);
}

RoutineOf<SessionRecovery::Step> SessionRecovery::VerifySavedGame() {
  const auto game = ClientSession::Instance().activeGameSession;
  const auto request = New<GetSavedGameRequest>();
  if (!co_await SendImmediately(request)) co_return StepAfterFailure(*request);
  const auto& saved = request->response->game;
  if (!saved || saved->id.empty()) co_return State::GettingProfile;
  // In the menu a saved game causes no conflict, for example one whose setup was abandoned. A game that was set aside
  // for the current one reappears when the current game has ended.
  const bool isFree = !game || game->isComplete || IsEndKnown(*game);
  if (isFree || IsSameGame(*game, *saved) || IsHandled(*saved)) co_return State::ProcessingQueue;
  co_return Step::Error("Restart required", "New saved game detected");
}

RoutineOf<SessionRecovery::Step> SessionRecovery::VerifySavedMultiplayerGame() {
  const auto game = ClientSession::Instance().activeGameSession;
  const auto request = New<GetSavedMpGameRequest>();
  if (!co_await SendImmediately(request)) co_return StepAfterFailure(*request);
  const auto& saved = request->response->game;
  if (!saved || saved->id.empty()) co_return State::GettingProfile;
  const bool isKnown = (game && IsSameMultiplayerGame(*game, *saved)) || IsHandled(*saved);
  if (isKnown && GameLogic::IsSavedMpGameVisibleOnMobile(*saved)) co_return State::ProcessingQueue;
  if (game) co_return co_await VerifyUnsavedGame(game);
  if (!saved->isResumable) co_return State::ProcessingQueue;  // The next start shows how the game has ended.
  co_return Step::Error("Restart required", "New saved game detected");
}

RoutineOf<SessionRecovery::Step> SessionRecovery::VerifyUnsavedGame(std::shared_ptr<GameSession> game) {
  if (game->isComplete || game->gameType == GameType::FteDrivingRange) co_return State::ProcessingQueue;
  if (game->GetGameMode() == GameMode::Practice) {
    const auto request = New<GetStatsInGameRequest>(game->gameId);
    if (!co_await SendImmediately(request)) co_return StepAfterFailure(*request);
    co_return State::ProcessingQueue;
  }
  if (IsEndKnown(*game)) co_return State::ProcessingQueue;
  const auto call = co_await FetchEvents();  // the game may have ended since the last events were fetched
  if (call->state != Request::State::Ok) co_return StepAfterFailure(*call);
  if (IsEndKnown(*game)) co_return State::ProcessingQueue;
  co_return Step::Error("unable to continue game", "game is no longer saved");
}

// A game whose end is known shows its result after the queue continues, which may still hold the reply to the last
// shot. A match that is being resumed checks its state itself.
bool SessionRecovery::IsEndKnown(const GameSession& game) const {
  const bool isOnLastHole = game.currentHoleIndex + 1 == int(game.holeSessions.size());
  return ClientSession::Instance().gameEndResultObtained || (isOnLastHole && game.ActiveHoleSession()->isComplete) ||
         IsAnyGameHandled();
}

RoutineOf<bool> SessionRecovery::SendImmediately(Ref<RavorerRequest> request) {
  return SendImmediately(request, queue, [] { return false; });
}
RoutineOf<bool> SessionRecovery::SendImmediately(Ref<RavorerRequest> request, Weak<RavorerRequestQueueCommand> parent,
                                                 std::function<bool()> isCalledOff) {
  request->executionMode = RavorerRequest::ExecutionMode::Immediate;
  SendOptions options = ImmediateOptions();
  options.isCalledOff = [isCalledOff, isLost = CreateTimeoutCheck(request, patience)] {
    return isCalledOff() || isLost();
  };
  co_return co_await Send(parent, request, options);
}

SessionRecovery::Step SessionRecovery::StepAfterFailure(const RavorerRequest& request) {
  if (!IsAnswered(request)) return Postpone();
  switch (request.errorCode) {
    case ServerError::SessionExpired: ExpireSession(); return State::ResumingSession;
    case ServerError::ActorSessionExpired: LoseActorSession(Notification::ActorSessionExpired); return SessionStep();
    case ServerError::NoSavedGame: return State::GettingProfile;
    default: return CannotRecover();
  }
}

void SessionRecovery::ExpireSession() {
  queue->onNotification.Raise(Notification::SessionExpired);
  auto& transport = RavorerRequestHandler::Instance();
  if (transport.IsActorSessionActive()) LoseActorSession(Notification::ActorSessionExpired);
  transport.sessionId.reset();
}
void SessionRecovery::LoseActorSession(Notification why) {
  RavorerRequestHandler::Instance().ClearActorSessionId();
  queue->onNotification.Raise(why);
}

SessionRecovery::Step SessionRecovery::CannotRecover() {
  return Step::Error(ZuzuStrings::purchaseGenericErrorHeader(),
                     StringTable::GetString("error.text.failedSessionRecovery"));
}

Routine SessionRecovery::ShowErrorAndRestart(Step error) {
  Announce();
  co_await Call(ErrorDialogCommand::Create(queue, error.text, error.subText, StringTable::GetString("button.restart")));
  state = State::WaitingForRestart;
  FrontEnd::Restart();
}
