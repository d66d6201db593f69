/*
 * Gives shootout commands their common course: meet the dependencies, check whether there is work,
 * run, clean up. The outcome is kept in `result`, which a nested command passes up through
 * `RunAndTakeResult`. The root command alone asks the player whether to try again, and it then
 * starts over with a cleared session. Helpers send requests and run other commands while input is
 * blocked or a panel is covered.
 */
#include "events/shootouts/flow/ShootoutsBaseCommand.h"

#include <stdexcept>

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "events/shootouts/theme/ShootoutsThemeManager.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/game/RavorerRequest.h"
#include "services/ErrorTrackingManager.h"
#include "ui/Covered.h"
#include "ui/NoClickPanel.h"

using Result = ShootoutsCommandResult;
using StringTable::GetString;

Routine ShootoutsBaseCommand::RunInternal() {
  for (;;) {
    // False means that a dependency failed or was canceled and `result` says why; the run is
    // skipped.
    if (co_await GetDependencies()) {
      OnAfterDependencies();
      // Asked after the dependencies, since what they loaded can settle the matter.
      if (!ShouldRun()) {
        result = Result::Success();
        co_return;
      }
      co_await RunShootoutsCommand();
      // A restart needs no consent and isn't limited to the root.
      if (result.kind == Result::Kind::Restart) {
        OnRetry();
        continue;
      }
      Cleanup();
    }
    // The order matters: the dialog comes last, so it opens only for a visible error of the root
    // command. Nested commands return and leave the error to their parent.
    if (!isRoot || !result.IsError() || shootoutsNavSession->hidesFailures || !co_await AskToRetry()) co_return;
    OnRetry();
  }
}
void ShootoutsBaseCommand::OnRetry() {
  // A leftover result would look like the outcome of the next attempt.
  result = {};
  shootoutsNavSession->Clear();
  Cleanup();
}
void ShootoutsBaseCommand::Destroyed() {
  // May follow an earlier cleanup, so overrides must bear repeated calls.
  Cleanup();
  // Nested commands work under the root's theme, so they must not unload it.
  if (isRoot) ShootoutsThemeManager::Unload(shootoutsNavSession);
}

// ---- Dependencies
RoutineOf<bool> ShootoutsBaseCommand::GetDependencies() { co_return true; }
RoutineOf<bool> ShootoutsBaseCommand::RunDependencies(std::vector<Make> makers) {
  for (const Make& make : makers) {
    // Created one at a time, so a dependency can rely on what the earlier ones have loaded.
    const Ref<ShootoutsBaseCommand> dependency = make();
    // A dependency with nothing to do counts as met.
    if (dependency->ShouldRun()) co_await RunAndTakeResult(dependency);
    dependency->Destroy();
    if (result.IsError() || result.kind == Result::Kind::Canceled) co_return false;
  }
  co_return true;
}
// `Restart` isn't taken over: a command restarts itself.
Routine ShootoutsBaseCommand::RunAndTakeResult(Ref<ShootoutsBaseCommand> command) {
  co_await Call(command);
  const Result& ended = command->result;
  // A command must state how it ended; silence is treated as an error. Success isn't copied,
  // because this command still has to set its own.
  if (ended.IsNone()) {
    result = Result::CreateCommandUncaughtErrorResult();
  } else if (ended.kind == Result::Kind::Canceled || ended.IsError()) {
    result = ended;
  }
}
RoutineOf<bool> ShootoutsBaseCommand::SendRequest(Ref<RavorerRequest> request) {
  const auto sending =
      ExecuteRequestCommand::Create(this, request, GetString("webrequest.shootouts." + request->operationName));
  sending->minimumProgressPanelTime = 0.4;
  sending->showProgress = !shootoutsNavSession->hidesProgress;
  sending->showFailureMessage = !shootoutsNavSession->hidesFailures;
  co_await Call(sending);
  // Failure and cancellation both return false, and differ in `result`: the caller should stop
  // without setting its own.
  const bool hasFailed = sending->result == ExecuteRequestCommand::Result::Failed;
  if (hasFailed) result = Result::CreateRequestErrorResult(*request);
  if (sending->result == ExecuteRequestCommand::Result::Canceled) result = Result::Canceled();
  co_return sending->result == ExecuteRequestCommand::Result::Success;
}
Routine ShootoutsBaseCommand::RunAndWaitPrompt(Ref<BaseCommand> command) {
  const auto blocker = Own(NoClickPanel::CreateTransparent());
  co_await Call(command);
  blocker->Destroy();
}
Routine ShootoutsBaseCommand::HideRunAndWait(Ref<BasePanel> panel, Ref<BaseCommand> command) {
  // The local object lasts until the routine ends, so it spans the whole call.
  const Covered below{panel};
  co_await Call(command);
}
RoutineOf<bool> ShootoutsBaseCommand::IsMultiplayerOpen() {
  if (MobileConfigRepository::Vars().multiplayer.isEnabled) co_return true;
  co_await Call(ErrorDialogCommand::Create(this, GetString("Shootouts.Error"), GetString("error.text.noMultiplayer"),
                                           GetString("button.close")));
  co_return false;
}

// ---- Errors
static ErrorDialogCommand::Buttons ButtonsFor(Result::Kind error) {
  using Action = ErrorDialogAction;
  // A warning has a single button whose action is `None`, which `AskToRetry` takes as consent to
  // go on.
  if (error == Result::Kind::Warning) return {{Action::None, GetString("button.ok")}};
  const ErrorDialogConfig::Button close{Action::Close, GetString("button.close")};
  // Trying again isn't offered after a refusal.
  if (error == Result::Kind::Refusal) return {close};
  return {{Action::Retry, GetString("button.retry")}, close};
}
RoutineOf<bool> ShootoutsBaseCommand::AskToRetry() {
  using Action = ErrorDialogAction;
  const auto dialog = co_await Call(
      ErrorDialogCommand::Create(this, GetString("Shootouts.Error"), result.message, ButtonsFor(result.kind)));
  const bool isAgain = dialog->result == Action::None || dialog->result == Action::Retry;
  // Reported once the player gives up, not on each failed attempt.
  if (!isAgain) ReportError();
  co_return isAgain;
}
void ShootoutsBaseCommand::ReportError() const {
  // Request errors, warnings and refusals aren't reported; these two kinds point to the app's own
  // code.
  const bool isOurs = result.kind == Result::Kind::ComponentVisitorError || result.kind == Result::Kind::UncaughtError;
  if (!isOurs || !MobileConfigRepository::Vars().crashReporting.reportShootoutsHandledExceptions) return;
  // The breadcrumbs come before the exception, so that they are already recorded when it is
  // logged.
  shootoutsNavSession->LeaveShootoutStatusBreadcrumb();
  shootoutsNavSession->LeavePlayerStatusBreadcrumb();
  ErrorTrackingManager::LogHandledException(std::runtime_error("ShootoutsException: " + result.message));
}
