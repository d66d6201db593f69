#pragma once
#include "net/transport/ExecuteRequestCommand.h"

class RavorerRequest;

// Runs a request that belongs to the session of a swing device.
class InSwingDeviceSessionRequestCommand final : public TypedBaseCommand<InSwingDeviceSessionRequestCommand>,
                                                 public SendOptions {
 public:
  static Ref<InSwingDeviceSessionRequestCommand> Create(BaseCommand* parent, const Ref<RavorerRequest>& request,
                                                        const std::string& displayString);
  // Whether the server doesn't know the session any more, and a new one is worth a try. The queue asks this of every
  // request, since rounds and entries to tournaments carry the session, too.
  static bool TryReconnect(const RavorerRequest& request, int tryCount);

  ExecuteRequestCommand::Result result = ExecuteRequestCommand::Result::Success;

 private:
  Routine RunInternal() override;

  Ref<RavorerRequest> request;
};
