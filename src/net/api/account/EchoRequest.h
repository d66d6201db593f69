#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

// Checks that the store API accepts the token and the cookies. Nothing in the game uses it yet.
class EchoRequest final : public StoreRequest<> {
 public:
  EchoRequest() : StoreRequest("/echo", Access::Bearer) { useCookies = true; }

 private:
  void AddFields(FormFields& form) const override { form.Add("id", ""); }
};
