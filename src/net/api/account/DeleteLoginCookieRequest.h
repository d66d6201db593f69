#pragma once
#include "net/transport/store/StoreRequest.h"

// Signs out: the server forgets the login cookie.
class DeleteLoginCookieRequest final : public StoreRequest<> {
 public:
  DeleteLoginCookieRequest() : StoreRequest("/user/logout", Access::Secure) {}
};
