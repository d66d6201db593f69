#pragma once
#include "net/transport/store/StoreRequest.h"

// Whether the bearer token is still good.
class VerifyAuthTokenRequest final : public StoreRequest<> {
 public:
  VerifyAuthTokenRequest() : StoreRequest("/auth/protected", Access::Bearer) {}
};
