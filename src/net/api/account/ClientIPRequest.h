#pragma once
#include "net/transport/store/StoreRequest.h"

// The address that the server sees, and the one it was forwarded for.
class ClientIPRequest final : public StoreRequest<> {
 public:
  std::string clientIP, forwardIP;  // empty: not told

  ClientIPRequest() : StoreRequest("/ip", Access::Bearer, Method::Get) {}

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) override;
};
