#include "net/transport/ExecuteRequestCommand.h"

#include "core/app/FrontEnd.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/ZuzuStrings.h"
#include "data/MultiLoader.h"
#include "engine/object/Clock.h"
#include "net/errors/ConnectionLostCommand.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/errors/ErrorDialogLogic.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ReloadPlayer.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/Unanswered.h"
#include "net/transport/game/InSwingDeviceSessionRequestCommand.h"
#include "net/transport/game/RavorerRequest.h"
#include "net/transport/game/StartSwingDeviceSessionCommand.h"
#include "state/devices/SwingDeviceSession.h"

static constexpr int maxAutoRetryAttempts = 3;
static constexpr double maxAutoRetryTime = 3;  // seconds

// When the client starts anew, its requests are gone and all flows go with them: none may act on that before.
struct Forever {
  bool KeepWaiting() const { return true; }
};

Ref<ExecuteRequestCommand> ExecuteRequestCommand::Create(BaseCommand* parent, const Ref<Request>& request,
                                                         const std::string& message) {
  const auto command = TypedBaseCommand::Create(parent);
  command->request = request;
  command->message = message;
  return command;
}

void ExecuteRequestCommand::AddResultAction(ErrorDialogAction action) {
  RemoveResultAction(action);
  validResultActions.push_back(action);
}

Routine ExecuteRequestCommand::RunInternal() {
  startTime = Clock::RealTime();
  if (IsCancelAllowed(AfterError)) AddResultAction(ErrorDialogAction::Close);
  // Nobody walks away from what is being spent or given. It may have arrived although its answer was lost, and would be
  // paid for twice.
  if (!request->isRepeatable) allowCancel &= ~unsigned(InProgress);
  if (IsCancelAllowed(AfterError) && !request->isRepeatable) RemoveResultAction(ErrorDialogAction::Retry);
  do {
    ShowProgress();
    std::optional<ApplicationEventManager::BackKeyPause> noWayBack;  // from what is being spent or given
    if (!request->isRepeatable || holdsBackKey) noWayBack.emplace();
    sending = StartRoutine(RequestHandler::Execute(request));
    if (attempts == 0) {  // the time for trying again begins when the request leaves the queue
      co_await Until([this] { return request->state == Request::State::Active || sending->HasEnded(); });
      if (!sending->HasEnded()) startTime = Clock::RealTime();
    }
    co_await sending;
    noWayBack.reset();
    if (request->state == Request::State::Canceled && result != Result::Canceled) co_await Forever();
    ++attempts;
    if (request->state == Request::State::Ok || request->state == Request::State::Canceled) break;
    isSendingAgain = co_await RenewDeviceSession();
    if (isSendingAgain) continue;

    // A refusal that whoever asked deals with, as of a name that is taken, is no fault.
    const bool isExpected = IsRefused(*request) && shouldShowFailure && !shouldShowFailure(*request);
    request->Log(isExpected ? LogLevel::Info : LogLevel::Warning, request->debugMessage);
    isSendingAgain = IsAutoRetryDue();
    if (isSendingAgain && request->transportError == Request::TransportError::NoNetwork) {
      const double next = Clock::RealTime() + 0.5 * attempts;  // a little later there may be a connection
      co_await Until([this, next] { return result == Result::Canceled || Clock::RealTime() >= next; });
      isSendingAgain = result != Result::Canceled;
      if (!isSendingAgain) break;
    }
    if (isSendingAgain) continue;
    HideProgress();
    if (!request->isRepeatable && co_await HasSettled()) co_return;
    co_await ShowFailure();
  } while (isSendingAgain);

  HideProgress();
  if (request->state == Request::State::Ok) result = Result::Success;
}

void ExecuteRequestCommand::Destroyed() {
  if (sending && !sending->HasEnded()) {
    request->Cancel();
    if (!request->isRepeatable) ReloadPlayerLater();  // it may have arrived
  }
  HideProgress();
}

void ExecuteRequestCommand::ShowProgress() {
  if (!showProgress || progress) return;
  progress = MultiLoader::Create(this);
  progress->SetMessage(message);
  if (IsCancelAllowed(InProgress)) {
    progress->SetButtonLabel(ZuzuStrings::cancelTxt());
    progress->SetOnClick(this, [this] { Cancel(); });
  }
  progress->Show(minimumProgressPanelTime);
}
void ExecuteRequestCommand::HideProgress() {
  if (progress) std::exchange(progress, nullptr)->Destroy();
}

void ExecuteRequestCommand::Cancel() {
  if (!progress) return;
  result = Result::Canceled;
  request->Cancel();
  sending->Stop();
}

// Only failures on the way are repeated, and what spends or gives only when it hasn't left: it may have arrived.
bool ExecuteRequestCommand::IsAutoRetryDue() const {
  using enum Request::TransportError;
  const auto error = request->transportError;
  const bool isWorthIt =
      error == LocalError || error == IncompleteResponse || error == InvalidChecksum || error == FailedToParseResponse;
  const bool isAllowed = error == NoNetwork || (isWorthIt && request->isRepeatable);
  return allowAutoRetry && isAllowed && attempts <= maxAutoRetryAttempts &&
         Clock::RealTime() - startTime < maxAutoRetryTime;
}

// The server has forgotten the session of the player's swing device. With a new one the request is a call of its own.
RoutineOf<bool> ExecuteRequestCommand::RenewDeviceSession() {
  const Ref<RavorerRequest> call(dynamic_cast<RavorerRequest*>(&*request));
  if (!call || !InSwingDeviceSessionRequestCommand::TryReconnect(*call, hasRenewedDeviceSession)) co_return false;
  hasRenewedDeviceSession = true;
  co_await Call(StartSwingDeviceSessionCommand::Create(this));
  if (!ClientSession::Instance().swingDeviceSession->id) co_await Forever();
  call->invocationId.reset();
  co_return true;
}

// Nothing is said of what spends or gives before the player's record is the server's again: the server may have done it
// although its answer got lost, and a refusal says that the client's figures were out of date.
RoutineOf<bool> ExecuteRequestCommand::HasSettled() {
  if (request->transportError == Request::TransportError::NoNetwork) co_return false;  // it never left the device
  const bool isUncertain = IsUnanswered(*request), isTold = isUncertain && TellsOfFailure();
  const bool isKnown = co_await ReloadPlayer(Ref<BaseCommand>(this), isTold);
  if (!isUncertain) co_return false;
  if (isKnown && wasCarriedOut && wasCarriedOut()) result = Result::Success;
  co_return result == Result::Success || (!isKnown && isTold);
}

bool ExecuteRequestCommand::TellsOfFailure() const {
  return showFailureMessage && (!shouldShowFailure || shouldShowFailure(*request));
}

Routine ExecuteRequestCommand::ShowFailure() {
  if (!TellsOfFailure()) co_return;
  if (request->transportError == Request::TransportError::NoNetwork) {
    co_await Call(ConnectionLostCommand::Create(this));
    attempts = 0;  // it looks for a connection for as long as at first
    isSendingAgain = true;
    co_return;
  }

  const BaseCommand* parent = Parent();
  const std::string context = parent ? parent->gameObject->name : "";
  const auto config = ErrorDialogLogic::GetErrorDialogConfig(*request, context, validResultActions);
  if (!config) co_return;
  resultAction = (co_await Call(ErrorDialogCommand::Create(this, *config)))->result;
  isSendingAgain = resultAction == ErrorDialogAction::Retry;
  if (resultAction != ErrorDialogAction::Restart) co_return;
  FrontEnd::Restart();
  co_await Forever();
}
