#pragma once
#include "engine/object/Object.h"
#include "net/transport/SendOptions.h"

class BaseCommand;
class ExecuteRequestCommand;
class Request;

// Sends a request and returns whether it succeeded. Errors have been shown to the player.
//   if (!co_await Send(this, request, GetString("webrequest.getinventory"))) co_return;
//   if (!co_await Send(this, request, {.showProgress = false, .allowCancel = CancelFlags::AfterError})) co_return;
class Send {
 public:
  Send(BaseCommand* parent, const Ref<Request>& request, const std::string& message = {})
      : Send(parent, request, SendOptions{.message = message}) {}
  Send(BaseCommand* parent, const Ref<Request>& request, const SendOptions& options);
  bool KeepWaiting() const;
  bool Result();

 private:
  bool IsCalledOff() const;
  Ref<ExecuteRequestCommand> runner;
};

// Sends a request without waiting for its end.
void SendInBackground(BaseCommand* parent, const Ref<Request>& request, const SendOptions& options = {});
