#pragma once
#include "core/NotBuilt.h"
#include "core/strings/StringTable.h"
#include "net/transport/ExecuteRequestCommand.h"

// Runs a request that belongs to the session of a swing device.
class InSwingDeviceSessionRequestCommand final : public TypedBaseCommand<InSwingDeviceSessionRequestCommand> {
 public:
  static Ref<InSwingDeviceSessionRequestCommand> Create(BaseCommand* parent, const Ref<Request>& request,
                                                        const std::string& displayKey) {
    const auto command = TypedBaseCommand::Create(parent);
    command->runner = ExecuteRequestCommand::Create(command, request, StringTable::GetString(displayKey));
    return command;
  }

  ExecuteRequestCommand::Result result = ExecuteRequestCommand::Result::Failed;

 private:
  Routine RunInternal() override {
    co_await Call(runner);
    result = runner->result;
    if (result == ExecuteRequestCommand::Result::Failed)
      NotBuilt("devices: a new session for one that has ended");
  }

  Ref<ExecuteRequestCommand> runner;
};
