#pragma once
#include "net/transport/store/StoreRequest.h"

// The client's IP address as the server sees it, and the original one behind a proxy.
class ClientIPRequest final : public StoreRequest<> {
 public:
  std::string clientIP, forwardIP;  // empty: unknown

  ClientIPRequest() : StoreRequest("/ip", Access::Bearer, Method::Get) {}

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) override;
};
