#pragma once
#include "net/records/BoolResult.h"
#include "net/transport/store/StoreRequest.h"

// Whether the law requires the player's consent. The server locates the player by the request's address.
class GDPRRequest final : public StoreRequest<BoolResult> {
 public:
  GDPRRequest() : StoreRequest("/gdpr", Access::Secure, Method::Get) {}
};
