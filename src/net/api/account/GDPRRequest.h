#pragma once
#include "net/records/BoolResult.h"
#include "net/transport/store/StoreRequest.h"

// Whether the law where the player is wants their consent. The server sees where the call comes from.
class GDPRRequest final : public StoreRequest<BoolResult> {
 public:
  GDPRRequest() : StoreRequest("/gdpr", Access::Secure, Method::Get) {}
};
