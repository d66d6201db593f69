#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/web/Retries.h"
#include "net/errors/ErrorDialogConfig.h"
#include "net/transport/SendOptions.h"

class MultiLoader;
class Request;

// Runs one request under the player's eyes: shows progress, repeats what failed on the way, tells what went wrong and
// lets the player try again or give up. Who only needs to know whether it succeeded uses `Send`.
//   const auto runner = co_await Call(ExecuteRequestCommand::Create(this, request, message));
//   if (runner->resultAction == ErrorDialogAction::UpdateClubs) ...
class ExecuteRequestCommand final : public TypedBaseCommand<ExecuteRequestCommand>, public SendOptions {
 public:
  enum class Result { Success, Failed, Canceled };

  static Ref<ExecuteRequestCommand> Create(BaseCommand* parent, const Ref<Request>& request,
                                           const std::string& message = {});

  // What the error dialog may offer beside trying again and restarting.
  void AddResultAction(ErrorDialogAction action);
  void RemoveResultAction(ErrorDialogAction action) { std::erase(validResultActions, action); }

  // Nothing follows any more from what was cancelled when the client started anew.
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
  Routine WatchSilence();
  void HideProgress();
  void Cancel();
  RoutineOf<Next> Attempt();
  bool IsWorthAnotherTry() const;
  RoutineOf<Next> SettleOrder();
  bool TellsOfFailure() const;
  RoutineOf<Next> Tell();

  bool FoundNoConnection() const;

  Ref<Request> request;
  std::vector<ErrorDialogAction> validResultActions{ErrorDialogAction::Retry, ErrorDialogAction::Restart};
  Ref<MultiLoader> progress;
  Ref<::Run> sending, watching;
  Retries retries;
  bool mayHaveArrived = false, isAskedAgain = false;
  double firstLoss = 0;  // of the connection, in real time
};
