#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/errors/ErrorDialogConfig.h"
#include "net/transport/SendOptions.h"

class MultiLoader;
class Request;

// Runs one request under the player's eyes: shows progress, repeats what failed on the way, tells what went wrong and
// lets the player try again or give up.
//   const auto runner = co_await Call(ExecuteRequestCommand::Create(this, request, message));
//   if (runner->result != ExecuteRequestCommand::Result::Success) co_return;
class ExecuteRequestCommand final : public TypedBaseCommand<ExecuteRequestCommand>, public SendOptions {
 public:
  enum class Result { Success, Failed, Canceled };

  static Ref<ExecuteRequestCommand> Create(BaseCommand* parent, const Ref<Request>& request,
                                           const std::string& message = {});

  // What the error dialog may offer beside trying again and restarting.
  void AddResultAction(ErrorDialogAction action);
  void RemoveResultAction(ErrorDialogAction action) { std::erase(validResultActions, action); }

  Result result = Result::Failed;
  ErrorDialogAction resultAction = ErrorDialogAction::None;  // what the player chose

 private:
  bool LeavesBreadcrumb() const override { return false; }
  Routine RunInternal() override;
  void Destroyed() override;
  bool IsCancelAllowed(CancelFlags flag) const { return (allowCancel & flag) == flag; }
  void ShowProgress();
  void HideProgress();
  void Cancel();
  bool IsAutoRetryDue() const;
  RoutineOf<bool> RenewDeviceSession();  // the request is to be sent again
  RoutineOf<bool> HasSettled();          // there is nothing more to tell
  bool TellsOfFailure() const;
  Routine ShowFailure();

  Ref<Request> request;
  std::vector<ErrorDialogAction> validResultActions{ErrorDialogAction::Retry, ErrorDialogAction::Restart};
  Ref<MultiLoader> progress;
  Ref<::Run> sending;
  bool isSendingAgain = false, hasRenewedDeviceSession = false;
  int attempts = 0;
  double startTime = 0;
};
