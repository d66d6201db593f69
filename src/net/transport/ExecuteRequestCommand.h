#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/web/Retries.h"
#include "net/errors/ErrorDialogConfig.h"
#include "net/transport/SendOptions.h"

class MultiLoader;
class Request;

// Runs one request with the player watching: shows progress, retries transport failures, reports errors, and lets the
// player retry or give up. Use `Send` if only success or failure matters.
//   const auto runner = co_await Call(ExecuteRequestCommand::Create(this, request, message));
//   if (runner->resultAction == ErrorDialogAction::UpdateClubs) ...
class ExecuteRequestCommand final : public TypedBaseCommand<ExecuteRequestCommand>, public SendOptions {
 public:
  enum class Result { Success, Failed, Canceled };

  static Ref<ExecuteRequestCommand> Create(BaseCommand* parent, const Ref<Request>& request,
                                           const std::string& message = {});

  // Actions of the error dialog besides Retry and Restart.
  void AddResultAction(ErrorDialogAction action);
  void RemoveResultAction(ErrorDialogAction action) { std::erase(validResultActions, action); }

  // False once a restart has canceled the request; the command then never ends.
  bool IsUnderWay() const;

  Result result = Result::Failed;
  ErrorDialogAction resultAction = ErrorDialogAction::None;  // what the player chose

 private:
  enum class Next { Done, Again, Tell };  // what follows an attempt

  bool LeavesBreadcrumb() const override { return false; }
  Routine RunInternal() override;
  void Destroyed() override;
  bool IsCancelAllowed(CancelFlags flag) const { return (allowCancel & flag) == flag; }
  void ShowProgress();
  Routine ShowProgressIfSlow();
  void HideProgress();
  void Cancel();
  RoutineOf<Next> Attempt();
  bool ShouldRetry() const;
  RoutineOf<Next> CheckOrderOutcome();
  bool ShowsFailure() const;
  RoutineOf<Next> Tell();

  bool FoundNoConnection() const;

  Ref<Request> request;
  std::vector<ErrorDialogAction> validResultActions{ErrorDialogAction::Retry, ErrorDialogAction::Restart};
  Ref<MultiLoader> progress;
  Ref<::Run> sending, watching;
  Retries retries;
  bool mayHaveArrived = false, isAskedAgain = false;
  double firstLoss = 0;  // time of the first connection failure
};
