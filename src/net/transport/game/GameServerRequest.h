#pragma once
#include "net/transport/game/RavorerRequest.h"

// A game-server operation with its reply record:
//
//   class GetMessageRequest final : public GameServerRequest<GetMessageResponse> { ... };
//
// Without a reply record, only the server's error number is read.
template <class Reply = void>
class GameServerRequest : public RavorerRequest {
 public:
  std::shared_ptr<Reply> response;  // absent until a readable reply has arrived

 protected:
  explicit GameServerRequest(std::string operationName, Endpoint endpoint = Endpoint::GameServer)
      : RavorerRequest(std::move(operationName), endpoint) {}

  // Called after a successful reply, to read cookies or to derive values from `response`, which is never null here.
  virtual void OnResponse(const WWWWrapper& /*transfer*/) {}

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) final {
    response = ParseRavorerResponse<Reply>(transfer);
    if (response && state == State::Ok) OnResponse(transfer);
  }
};

template <>
class GameServerRequest<void> : public RavorerRequest {
 protected:
  explicit GameServerRequest(std::string operationName, Endpoint endpoint = Endpoint::GameServer)
      : RavorerRequest(std::move(operationName), endpoint) {}

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) final { ParseErrorNumber(transfer); }
};
