#pragma once
#include "net/transport/game/GameServerRequest.h"

struct EnqueueClientResponse : BaseResponse {
  std::string clientId;
  std::int32_t numInQueue = 0, position = 0;  // below 1: admitted
  std::optional<std::string> jexqCookie;      // the place in the queue
  void Fields(XmlFields& f);
};

// Asks the game server to let the client in.
class EnqueueClientRequest final : public GameServerRequest<EnqueueClientResponse> {
 public:
  EnqueueClientRequest() : GameServerRequest("EnqueueClient", Endpoint::ProductRouter) {
    isSecure = true;
    useCookies = true;
  }

 private:
  void OnResponse(const WWWWrapper& transfer) override;
};
