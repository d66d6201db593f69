#pragma once
#include "net/transport/store/StoreRequest.h"

// Cancels the deletion of the account.
class ReactivateAccountRequest final : public StoreRequest<> {
 public:
  ReactivateAccountRequest() : StoreRequest("/user/deletion/revoke", Access::Bearer) {}
};
