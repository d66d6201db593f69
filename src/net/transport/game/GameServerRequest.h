#pragma once
#include "net/transport/game/RavorerRequest.h"

// A game-server operation with its reply record:
//
//   class GetMessageRequest final : public GameServerRequest<GetMessageResponse> { ... };
//
// Without one only the server's error number is read.
template <class Reply = void>
class GameServerRequest : public RavorerRequest {
 public:
  std::shared_ptr<Reply> response;  // absent until a readable reply has arrived

 protected:
  explicit GameServerRequest(std::string operationName, Endpoint endpoint = Endpoint::GameServer)
      : RavorerRequest(std::move(operationName), endpoint) {}

  // What else a reply brings: cookies, values derived from the record. `response` is there. One that reports an error
  // brings nothing.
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
