#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/RequestHandler.h"

// Runs one request under the player's eyes: progress, retries, the error dialog.
class ExecuteRequestCommand final : public TypedBaseCommand<ExecuteRequestCommand> {
 public:
  enum class Result { Success, Failed, Canceled };
  Result result = Result::Failed;
  bool allowCancel = false;

  static Ref<ExecuteRequestCommand> Create(BaseCommand* parent, const Ref<Request>& request,
                                           const std::string& /*progressMessage*/) {
    const auto command = TypedBaseCommand::Create(parent);
    command->request = request;
    return command;
  }

 private:
  bool LeavesBreadcrumb() const override { return false; }
  Routine RunInternal() override {
    NotBuilt("progress, retries and errors of requests");
    co_await RequestHandler::Execute(request);
    if (request->state == Request::State::Ok) result = Result::Success;
  }

  Ref<Request> request;
};
