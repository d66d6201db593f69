#pragma once
#include "net/transport/ExecuteRequestCommand.h"

class RavorerRequest;

// Runs a request that belongs to the session of a swing device.
class InSwingDeviceSessionRequestCommand final : public TypedBaseCommand<InSwingDeviceSessionRequestCommand>,
                                                 public SendOptions {
 public:
  static Ref<InSwingDeviceSessionRequestCommand> Create(BaseCommand* parent, const Ref<RavorerRequest>& request,
                                                        const std::string& displayString);
  // Returns whether the swing device's session has expired and should be renewed. The queue checks this for every
  // request, since rounds and tournament entries also carry the session id.
  static bool TryReconnect(const RavorerRequest& request, int tryCount);

  ExecuteRequestCommand::Result result = ExecuteRequestCommand::Result::Success;

 private:
  Routine RunInternal() override;

  Ref<RavorerRequest> request;
};
