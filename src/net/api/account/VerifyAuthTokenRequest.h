#pragma once
#include "net/transport/store/StoreRequest.h"

// Whether the bearer token is still good. Nothing in the game uses it yet.
class VerifyAuthTokenRequest final : public StoreRequest<> {
 public:
  VerifyAuthTokenRequest() : StoreRequest("/auth/protected", Access::Bearer) {}
};
