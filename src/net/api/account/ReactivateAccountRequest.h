#pragma once
#include "net/transport/StoreRequest.h"

// Takes back that the account should be deleted.
class ReactivateAccountRequest final : public StoreRequest<> {
 public:
  ReactivateAccountRequest() : StoreRequest("/user/deletion/revoke", Access::Bearer) {}
};
