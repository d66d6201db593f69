/*
 * Wraps an ExecuteRequestCommand so that a routine can wait for it. The request starts in the
 * constructor, so several Send objects run side by side before the first is awaited.
 */
#include "net/transport/Send.h"

#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/Request.h"

static Ref<ExecuteRequestCommand> CreateRunner(BaseCommand* parent, const Ref<Request>& request,
                                               const SendOptions& options) {
  auto runner = ExecuteRequestCommand::Create(parent, request);
  static_cast<SendOptions&>(*runner) = options;
  return runner;
}

Send::Send(BaseCommand* parent, const Ref<Request>& request, const SendOptions& options)
    : runner(CreateRunner(parent, request, options)) {
  runner->Run();
}
bool Send::IsCalledOff() const { return runner->isCalledOff && runner->isCalledOff(); }
bool Send::KeepWaiting() const { return !IsCalledOff() && runner->Wait().KeepWaiting(); }
bool Send::Result() {
  runner->Destroy();  // also cancels a request that is still running
  // A request that was called off counts as failed even if it had succeeded by then.
  return runner->result == ExecuteRequestCommand::Result::Success && !IsCalledOff();
}

void SendInBackground(BaseCommand* parent, const Ref<Request>& request, const SendOptions& options) {
  // Nobody calls Result here, so the runner has to destroy itself.
  CreateRunner(parent, request, options)->RunAndDestroy();
}
