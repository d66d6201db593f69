#include "net/transport/ExecuteRequestCommand.h"

#include "core/app/FrontEnd.h"
#include "core/events/KeysOff.h"
#include "core/strings/ZuzuStrings.h"
#include "data/MultiLoader.h"
#include "engine/object/Clock.h"
#include "engine/ui/touch/Targets.h"
#include "engine/web/WebTransfer.h"
#include "net/errors/ConnectionLostCommand.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/errors/ErrorDialogLogic.h"
#include "net/transport/LineCheck.h"
#include "net/transport/ReloadPlayer.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/Unanswered.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "state/session/SessionLogic.h"

// Never ends: while the client restarts, flows must not react to their canceled requests before they are destroyed.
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

bool ExecuteRequestCommand::IsUnderWay() const { return IsRunning() && request->state != Request::State::Canceled; }

Routine ExecuteRequestCommand::RunInternal() {
  if (IsCancelAllowed(AfterError)) AddResultAction(ErrorDialogAction::Close);
  // Requests that spend or give something can't be canceled: the server may have carried them out already, and the
  // player would pay twice.
  if (!request->isRepeatable) allowCancel &= ~unsigned(InProgress);

  if (!showProgress) watching = StartRoutine(ShowProgressIfSlow());
  for (Next next = Next::Again; next == Next::Again;) {
    ShowProgress();
    next = co_await Attempt();
    if (next == Next::Again) continue;
    HideProgress();
    if (next == Next::Tell && !request->isRepeatable) next = co_await CheckOrderOutcome();
    if (next == Next::Tell) next = co_await Tell();
  }
}

RoutineOf<ExecuteRequestCommand::Next> ExecuteRequestCommand::Attempt() {
  std::optional<KeysOff> noWayBack;  // while something is spent or given
  if (!request->isRepeatable || holdsBackKey) noWayBack.emplace(KeysOff::Which::BackKey);
  retries.CountTry();
  request->state = Request::State::Initial;  // the player may have canceled an earlier attempt
  sending = StartRoutine(RequestHandler::Execute(request));
  co_await Until([this] { return request->state == Request::State::Active || sending->HasEnded(); });
  if (retries.tries == 1 && !sending->HasEnded()) retries.begin = Clock::RealTime();  // the request has left the queue
  co_await sending;

  if (request->state == Request::State::Ok) result = Result::Success;
  if (request->state == Request::State::Canceled && result != Result::Canceled) {  // by a restart or sign-out
    HideProgress();
    if (watching) watching->Stop();
    noWayBack.reset();
    co_await Forever();
  }
  if (request->state != Request::State::Failed) co_return Next::Done;
  if (!FoundNoConnection()) mayHaveArrived = IsUnanswered(*request);

  // A refusal that the caller handles, such as a name that is taken, isn't logged as a warning.
  const bool isExpected = IsRefused(*request) && shouldShowFailure && !shouldShowFailure(*request);
  request->Log(isExpected ? LogLevel::Info : LogLevel::Warning, request->debugMessage);
  if (FoundNoConnection() && !firstLoss && ShowsFailure()) {
    firstLoss = Clock::RealTime();
    CheckConnection();  // is only this server unreachable?
  }
  if (!ShouldRetry() || !retries.IsAnotherDue(FoundNoConnection())) co_return Next::Tell;
  co_await Until([this] { return result == Result::Canceled || retries.IsTime(); });
  co_return result == Result::Canceled ? Next::Done : Next::Again;
}

void ExecuteRequestCommand::Destroyed() {
  const bool isSending = sending && !sending->HasEnded(), isToGoOutAgain = mayHaveArrived && !retries.IsTime();
  if (isSending) request->Cancel();
  if (!request->isRepeatable && (isSending || isToGoOutAgain)) ReloadPlayerLater();  // it may have been carried out
  HideProgress();
}

void ExecuteRequestCommand::ShowProgress() {
  if (!showProgress || progress) return;
  progress = MultiLoader::Create(this);
  if (!message.empty()) progress->SetMessage(message);
  if (IsCancelAllowed(InProgress)) {
    progress->SetButtonLabel(ZuzuStrings::cancelTxt());
    progress->SetOnClick(this, [this] { Cancel(); });
  }
  progress->Show(minimumProgressPanelTime);
}
// Shows the progress of a silent request if the player has had nothing to press for a while.
Routine ExecuteRequestCommand::ShowProgressIfSlow() {
  for (double begin = Clock::Time(); !showProgress;) {
    co_await Seconds(0.5);
    const double longestShow = SessionLogic::InGame() ? 12 : 4;  // seconds: a ball in flight, a screen transition
    if (MultiLoader::IsAnyShown() || MultiLoader::AreHidden() || HasPressTarget()) begin = Clock::Time();
    showProgress = IsRunning() && Clock::Time() >= begin + longestShow;
  }
  // No cancel button if failures are shown: such a flow may end with its request, as a match does.
  if (showFailureMessage) allowCancel &= ~unsigned(InProgress);
  ShowProgress();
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

bool ExecuteRequestCommand::FoundNoConnection() const {
  return request->transportError == Request::TransportError::NoNetwork;
}

static bool IsKnownAgain(const Request& request) {
  const auto* call = dynamic_cast<const RavorerRequest*>(&request);
  return call && RavorerRequestHandler::Instance().IsSafeToRepeat(*call);
}

// Only transport failures are retried. Requests that spend or give something are retried only if the server can't carry
// them out twice.
bool ExecuteRequestCommand::ShouldRetry() const {
  using enum Request::TransportError;
  const auto error = request->transportError;
  if (!allowAutoRetry || error == None || error == RemoteError) return false;
  return request->isRepeatable || IsKnownAgain(*request) || !mayHaveArrived;
}

// Before showing an error for a request that spends or gives something, reloads the player's record: the server may
// have carried the request out, or refused it because the client's data was out of date.
RoutineOf<ExecuteRequestCommand::Next> ExecuteRequestCommand::CheckOrderOutcome() {
  if (FoundNoConnection()) co_return Next::Tell;
  const bool isUncertain = IsUnanswered(*request), isTold = isUncertain && ShowsFailure();
  const bool isKnown = co_await ReloadPlayer(Ref<BaseCommand>(this), isTold);
  if (isUncertain && isKnown && IsKnownAgain(*request) && !std::exchange(isAskedAgain, true)) {
    retries = {};  // the server is reachable: a repeated request returns the order's outcome
    co_return Next::Again;
  }
  if (isUncertain && isKnown && wasCarriedOut && wasCarriedOut()) result = Result::Success;
  co_return result == Result::Success || (isTold && !isKnown) ? Next::Done : Next::Tell;
}

bool ExecuteRequestCommand::ShowsFailure() const {
  return showFailureMessage && (!shouldShowFailure || shouldShowFailure(*request));
}

RoutineOf<ExecuteRequestCommand::Next> ExecuteRequestCommand::Tell() {
  if (!ShowsFailure()) co_return Next::Done;
  if (FoundNoConnection() && WebTransfer::LastReply() < firstLoss) {
    co_await Call(ConnectionLostCommand::Create(this));
    retries = {};  // try for the full time again
    co_return Next::Again;
  }

  auto actions = validResultActions;
  const bool wouldPayTwice = !request->isRepeatable && !FoundNoConnection();
  if (wouldPayTwice && IsCancelAllowed(AfterError)) std::erase(actions, ErrorDialogAction::Retry);
  const BaseCommand* parent = Parent();
  const std::string context = parent ? parent->gameObject->name : "";
  const auto config = ErrorDialogLogic::GetErrorDialogConfig(*request, context, actions);
  if (!config) co_return Next::Done;
  resultAction = (co_await Call(ErrorDialogCommand::Create(this, *config)))->result;
  if (resultAction == ErrorDialogAction::Restart) {
    FrontEnd::Restart();
    co_await Forever();
  }
  if (resultAction == ErrorDialogAction::Retry) {
    auto* call = dynamic_cast<RavorerRequest*>(&*request);
    if (call && !IsKnownAgain(*call)) call->invocationId.reset();  // a new order: the player has seen the new balance
    co_return Next::Again;
  }
  if (FoundNoConnection() && mayHaveArrived) {
    request->transportError = Request::TransportError::LocalError;  // an earlier attempt may have arrived
    if (!request->isRepeatable) ReloadPlayerLater();
  }
  co_return Next::Done;
}
