#pragma once
#include "net/transport/store/StoreRequest.h"

// Ends the sign-in that the server remembers.
class DeleteLoginCookieRequest final : public StoreRequest<> {
 public:
  DeleteLoginCookieRequest() : StoreRequest("/user/logout", Access::Secure) {}
};
