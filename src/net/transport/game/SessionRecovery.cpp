// How the queue gets back to a session, and to the game that was being played.
#include "core/app/RestartApplicationCommand.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "data/update/UpdateCommand.h"
#include "net/api/game/GetStatsInGameRequest.h"
#include "net/api/multiplayer/GetSavedMpGameRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/session/AutoLoginRequest.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/EnqueueClientCommand.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "net/transport/game/SavedGameMatch.h"
#include "play/game/GameLogic.h"
#include "play/game/GameSession.h"
#include "player/PlayerLogic.h"

static constexpr double clientIdTimeoutPeriod = 15 * 60;  // seconds in the background
static constexpr int mostSteps = 12;  // a server that contradicts itself mustn't keep it busy forever

void RavorerRequestQueueCommand::ApplicationPaused(bool isPaused) {
  if (isPaused) {
    lastBackgroundTime = Clock::AwakeTime();
    return;
  }
  if (Clock::AwakeTime() - lastBackgroundTime >= clientIdTimeoutPeriod) hasClientIdTimedOut = true;
  if (state != State::WaitingForErrorDialog && state != State::WaitingForRestart) Recover(State::WaitingForUpdate);
}

void RavorerRequestQueueCommand::StopRecovery() {
  if (recovery) std::exchange(recovery, nullptr)->Stop();
  for (const auto& child : gameObject->Children()) child->Destroy();  // what it was waiting for
}

void RavorerRequestQueueCommand::Recover(State first) {
  if (state == State::ProcessingQueue) onNotification.Raise(Notification::BeginSessionRecovery);
  StopRecovery();
  state = next = first;
  recovery = StartRoutine(RunRecovery());
}

Routine RavorerRequestQueueCommand::RunRecovery() {
  const int number = ++recoveries;
  for (int steps = 0; next != State::ProcessingQueue; ++steps) {
    if (steps == mostSteps) GiveUp({}, {});
    state = next;
    switch (state) {
      case State::WaitingForUpdate: co_await UpdateClient(); break;
      case State::WaitingForEnqueueClient: co_await Admit(); break;
      case State::VerifyingSession: co_await VerifySession(); break;
      case State::ResumingSession: co_await ResumeSession(); break;
      case State::GettingProfile: co_await GetProfile(); break;
      case State::VerifyingGame: co_await VerifyGame(); break;
      default: co_await ShowErrorAndRestart(); co_return;
    }
    if (number != recoveries) co_return;  // somebody who was told of an event began anew
  }
  onNotification.Raise(Notification::EndSessionRecovery);
  state = State::ProcessingQueue;
}

Routine RavorerRequestQueueCommand::UpdateClient() {
  onNotification.Raise(Notification::BeginClientUpdate);
  co_await Call(UpdateCommand::Create(this));
  onNotification.Raise(Notification::EndClientUpdate);
  next = hasClientIdTimedOut ? State::WaitingForEnqueueClient : SessionStep();
}

Routine RavorerRequestQueueCommand::Admit() {
  co_await Call(EnqueueClientCommand::Create(this));
  hasClientIdTimedOut = false;
  next = SessionStep();
}

RavorerRequestQueueCommand::State RavorerRequestQueueCommand::SessionStep() const {
  if (!ClientSession::Instance().isLoggedIn) return State::ProcessingQueue;
  return RavorerRequestHandler::Instance().sessionId ? State::VerifyingSession : State::ResumingSession;
}
static bool HasPlayer() { return ClientSession::Instance().activePlayer != nullptr; }

Routine RavorerRequestQueueCommand::VerifySession() {
  const auto request = New<GetEventsRequest>();
  co_await Send(request);
  if (request->state != Request::State::Ok) co_return;
  next = HasPlayer() ? State::GettingProfile : State::ProcessingQueue;
  RavorerRequestHandler::Instance().DispatchEvents(request->response->events);
}

Routine RavorerRequestQueueCommand::ResumeSession() {
  const auto request = New<AutoLoginRequest>();
  co_await Send(request);
  if (request->state != Request::State::Ok) co_return;
  RavorerRequestHandler::Instance().sessionId = request->response->sessionId;
  ClientSession::Instance().sessionId = request->response->sessionId;
  ClientSession::Instance().userIdToStatDataMap.clear();
  next = HasPlayer() ? State::GettingProfile : State::ProcessingQueue;
}

Routine RavorerRequestQueueCommand::GetProfile() {
  const auto request = New<GetProfileRequest>(ClientSession::Instance().userId);
  co_await Send(request);
  if (request->state != Request::State::Ok) co_return;
  PlayerLogic::UpdatePlayerWithProfile(*ClientSession::Instance().activePlayer, *request, true);
  next = State::VerifyingGame;
}

Routine RavorerRequestQueueCommand::VerifyGame() {
  const auto player = ClientSession::Instance().activePlayer;
  const auto game = ClientSession::Instance().activeGameSession;
  next = State::ProcessingQueue;
  if (player->hasSavedGame) {
    const auto request = New<GetSavedGameRequest>();
    co_await Send(request);
    if (request->state != Request::State::Ok) co_return;
    const auto& saved = request->response->game;
    if (!saved || saved->id.empty()) {
      next = State::GettingProfile;
    } else if (!(game && IsSameGame(*game, *saved)) && !IsHandled(*saved)) {
      GiveUp("Restart required", "New saved game detected");
    }
    co_return;
  }
  if (player->hasSavedMpGame) {
    const auto request = New<GetSavedMpGameRequest>();
    co_await Send(request);
    if (request->state != Request::State::Ok) co_return;
    const auto& saved = request->response->game;
    if (!saved || saved->id.empty()) {
      next = State::GettingProfile;
      co_return;
    }
    const bool isKnown = (game && IsSameMultiplayerGame(*game, *saved)) || IsHandled(*saved);
    if (isKnown && GameLogic::IsSavedMpGameVisibleOnMobile(*saved)) co_return;
    if (!game) GiveUp("Restart required", "New saved game detected");
  }
  if (!game || game->isComplete) co_return;

  // Games that are never saved
  switch (game->gameType) {
    case GameType::FteDrivingRange:
    case GameType::PracticePutting:
    case GameType::WinnersCircle: co_return;
    default: break;
  }
  if (ClientSession::Instance().ActiveVelmoraGameSession()) co_return;
  if (game->GetGameMode() == GameMode::Practice) {
    co_await Send(New<GetStatsInGameRequest>(game->gameId));
  } else {
    GiveUp("unable to continue game", "game is no longer saved");
  }
}

// Straight to the server: the queue itself stands still.
Routine RavorerRequestQueueCommand::Send(Ref<RavorerRequest> request) {
  request->executionMode = RavorerRequest::ExecutionMode::Immediate;
  const auto runner = ExecuteRequestCommand::Create(this, request);
  runner->showProgress = false;
  runner->shouldShowFailure = [](const Request& failed) {  // not what is dealt with here
    const auto number = static_cast<const RavorerRequest&>(failed).errorCode;
    return number != ServerError::SessionExpired && number != ServerError::ActorSessionExpired &&
           number != ServerError::NoSavedGame;
  };
  co_await Call(runner);
  if (request->state != Request::State::Ok) HandleFailure(*request);
}

void RavorerRequestQueueCommand::HandleFailure(const RavorerRequest& request) {
  switch (request.errorCode) {
    case ServerError::SessionExpired:
      ExpireSession();
      next = State::ResumingSession;
      break;
    case ServerError::ActorSessionExpired:
      LoseActorSession(Notification::ActorSessionExpired);
      next = SessionStep();
      break;
    case ServerError::NoSavedGame: next = State::GettingProfile; break;
    default: GiveUp({}, {});
  }
}

void RavorerRequestQueueCommand::GiveUp(const std::string& text, const std::string& subText) {
  errorText = text.empty() ? ZuzuStrings::purchaseGenericErrorHeader() : text;
  errorSubText = text.empty() ? StringTable::GetString("error.text.failedSessionRecovery") : subText;
  next = State::WaitingForErrorDialog;
}

Routine RavorerRequestQueueCommand::ShowErrorAndRestart() {
  const std::string button = StringTable::GetString("button.restart");
  co_await Call(ErrorDialogCommand::Create(this, errorText, errorSubText, button));
  state = State::WaitingForRestart;
  RestartApplicationCommand::Create(nullptr)->Run();
}
