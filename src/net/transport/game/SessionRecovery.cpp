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
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/EnqueueClientCommand.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/SavedGameMatch.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"

static constexpr double clientIdTimeoutPeriod = 15 * 60;  // seconds in the background
static constexpr int mostSteps = 12;  // a server that contradicts itself mustn't keep it busy forever

void SessionRecovery::ApplicationPaused(bool isPaused) {
  if (isPaused) {
    lastBackgroundTime = Clock::AwakeTime();
    return;
  }
  if (Clock::AwakeTime() - lastBackgroundTime >= clientIdTimeoutPeriod) hasClientIdTimedOut = true;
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
  for (const auto& child : gameObject->Children()) child->Destroy();  // what it was waiting for
}

void SessionRecovery::Recover(Step first) {
  if (!IsUnderWay()) queue->onNotification.Raise(Notification::BeginSessionRecovery);
  Stop();
  state = first.state;
  recovery = StartRoutine(RunSteps(first));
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
    if (number != recoveries) co_return;  // Somebody who was told of an event has begun a new recovery.
  }
  queue->onNotification.Raise(Notification::EndSessionRecovery);
  state = State::ProcessingQueue;
}

RoutineOf<SessionRecovery::Step> SessionRecovery::UpdateClient() {
  queue->onNotification.Raise(Notification::BeginClientUpdate);
  co_await Call(UpdateCommand::Create(queue));
  queue->onNotification.Raise(Notification::EndClientUpdate);
  co_return hasClientIdTimedOut ? State::WaitingForEnqueueClient : SessionStep();
}

RoutineOf<SessionRecovery::Step> SessionRecovery::Admit() {
  co_await Call(EnqueueClientCommand::Create(queue));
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
  const auto request = PollGameServerEventsCommand::NextRequest();
  const bool isOpen = co_await SendPastQueue(request);
  PollGameServerEventsCommand::TakeAnswer(*request);
  co_return isOpen ? ProfileStep() : StepAfterFailure(*request);
}

RoutineOf<SessionRecovery::Step> SessionRecovery::ResumeSession() {
  const auto request = New<AutoLoginRequest>();
  if (!co_await SendPastQueue(request)) co_return StepAfterFailure(*request);
  RavorerRequestHandler::Instance().sessionId = request->response->sessionId;
  ClientSession::Instance().sessionId = request->response->sessionId;
  ClientSession::Instance().userIdToStatDataMap.clear();
  co_return ProfileStep();
}

RoutineOf<SessionRecovery::Step> SessionRecovery::GetProfile() {
  const auto request = New<GetProfileRequest>(ClientSession::Instance().userId);
  if (!co_await SendPastQueue(request)) co_return StepAfterFailure(*request);
  PlayerLogic::UpdatePlayerWithProfile(*ClientSession::Instance().activePlayer, *request, true);
  co_await RefreshExternalStringsCommand::RunIfMissing(Ref<BaseCommand>(queue));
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
  if (!co_await SendPastQueue(request)) co_return StepAfterFailure(*request);
  const auto& saved = request->response->game;
  if (!saved || saved->id.empty()) co_return State::GettingProfile;
  // In the menu it is in nobody's way: one whose set-up was given up, or that couldn't be looked up at the start.
  const bool isInMenu = !game || game->isComplete;
  if (isInMenu || IsSameGame(*game, *saved) || savedGameHandlers.Offer(true, *saved)) co_return State::ProcessingQueue;
  co_return Step::Error("Restart required", "New saved game detected");
}

RoutineOf<SessionRecovery::Step> SessionRecovery::VerifySavedMultiplayerGame() {
  const auto game = ClientSession::Instance().activeGameSession;
  const auto request = New<GetSavedMpGameRequest>();
  if (!co_await SendPastQueue(request)) co_return StepAfterFailure(*request);
  const auto& saved = request->response->game;
  if (!saved || saved->id.empty()) co_return State::GettingProfile;
  const bool isKnown = (game && IsSameMultiplayerGame(*game, *saved)) || savedGameHandlers.Offer(true, *saved);
  if (isKnown && GameLogic::IsSavedMpGameVisibleOnMobile(*saved)) co_return State::ProcessingQueue;
  if (game) co_return co_await VerifyUnsavedGame(game);
  co_return Step::Error("Restart required", "New saved game detected");
}

RoutineOf<SessionRecovery::Step> SessionRecovery::VerifyUnsavedGame(std::shared_ptr<GameSession> game) {
  if (game->isComplete || game->gameType == GameType::FteDrivingRange) co_return State::ProcessingQueue;
  if (game->GetGameMode() != GameMode::Practice)
    co_return Step::Error("unable to continue game", "game is no longer saved");
  const auto request = New<GetStatsInGameRequest>(game->gameId);
  if (!co_await SendPastQueue(request)) co_return StepAfterFailure(*request);
  co_return State::ProcessingQueue;
}

// The player isn't told of what the recovery deals with.
static bool IsNews(const Request& failed) {
  const auto number = static_cast<const RavorerRequest&>(failed).errorCode;
  return number != ServerError::SessionExpired && number != ServerError::ActorSessionExpired &&
         number != ServerError::NoSavedGame;
}
RoutineOf<bool> SessionRecovery::SendPastQueue(Ref<RavorerRequest> request) {
  request->executionMode = RavorerRequest::ExecutionMode::Immediate;
  co_return co_await Send(queue, request, {.showProgress = false, .shouldShowFailure = IsNews});
}

SessionRecovery::Step SessionRecovery::StepAfterFailure(const RavorerRequest& request) {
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
  co_await Call(ErrorDialogCommand::Create(queue, error.text, error.subText, StringTable::GetString("button.restart")));
  state = State::WaitingForRestart;
  FrontEnd::Restart();
}
