#pragma once
#include "net/transport/ExecuteRequestCommand.h"

class RavorerRequest;

// Runs a request that belongs to the session of a swing device. When the server doesn't know that session any more, it
// begins a new one, of which nothing is seen, and sends the request again.
class InSwingDeviceSessionRequestCommand final : public TypedBaseCommand<InSwingDeviceSessionRequestCommand> {
 public:
  static Ref<InSwingDeviceSessionRequestCommand> Create(BaseCommand* parent, const Ref<RavorerRequest>& request,
                                                        const std::string& displayKey);
  unsigned allowCancel = ExecuteRequestCommand::Always;

  ExecuteRequestCommand::Result result = ExecuteRequestCommand::Result::Success;

 private:
  Routine RunInternal() override;
  static bool TryReconnect(const RavorerRequest& request, int tryCount);

  Ref<RavorerRequest> request;
  std::string displayString;
};
