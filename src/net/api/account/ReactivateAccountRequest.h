#pragma once
#include "net/transport/store/StoreRequest.h"

// The player has changed their mind about deleting the account.
class ReactivateAccountRequest final : public StoreRequest<> {
 public:
  ReactivateAccountRequest() : StoreRequest("/user/deletion/revoke", Access::Bearer) {}
};
