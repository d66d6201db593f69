#pragma once
#include "net/transport/ExecuteRequestCommand.h"

using CancelFlags = ExecuteRequestCommand::CancelFlags;

// How a request is sent; `ExecuteRequestCommand` says what each means.
struct SendOptions {
  std::string message = {};  // beside the progress
  bool showProgress = true, showFailureMessage = true, allowAutoRetry = true;
  unsigned allowCancel = CancelFlags::Always;
  double minimumProgressPanelTime = 0;
  std::function<bool(const Request&)> shouldShowFailure = {};
};

// Sends a request and answers whether it succeeded. If not, the player has been told.
//   if (!co_await Send(this, request, GetString("webrequest.getinventory"))) co_return;
//   if (!co_await Send(this, request, {.showProgress = false, .allowCancel = CancelFlags::AfterError})) co_return;
class Send {
 public:
  Send(BaseCommand* parent, const Ref<Request>& request, const std::string& message = {})
      : Send(parent, request, SendOptions{.message = message}) {}
  Send(BaseCommand* parent, const Ref<Request>& request, const SendOptions& options);
  bool KeepWaiting() const { return sending.KeepWaiting(); }
  bool Result() { return sending.Result()->result == ExecuteRequestCommand::Result::Success; }

 private:
  Call<ExecuteRequestCommand> sending;
};

// Sends a request whose end nobody waits for.
void SendBehind(BaseCommand* parent, const Ref<Request>& request, const SendOptions& options = {});
