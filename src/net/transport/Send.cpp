#include "net/transport/Send.h"

static Ref<ExecuteRequestCommand> CreateRunner(BaseCommand* parent, const Ref<Request>& request,
                                               const SendOptions& options) {
  const auto runner = ExecuteRequestCommand::Create(parent, request, options.message);
  runner->showProgress = options.showProgress;
  runner->showFailureMessage = options.showFailureMessage;
  runner->allowAutoRetry = options.allowAutoRetry;
  runner->allowCancel = options.allowCancel;
  runner->minimumProgressPanelTime = options.minimumProgressPanelTime;
  runner->shouldShowFailure = options.shouldShowFailure;
  return runner;
}

Send::Send(BaseCommand* parent, const Ref<Request>& request, const SendOptions& options)
    : sending(CreateRunner(parent, request, options)) {}

void SendBehind(BaseCommand* parent, const Ref<Request>& request, const SendOptions& options) {
  CreateRunner(parent, request, options)->RunAndDestroy();
}
