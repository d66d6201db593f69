#pragma once
#include "net/transport/router/CallRouterRequest.h"

// Yes, no, or no answer.
struct BoolResult : CallRouterResult {
  std::optional<bool> value;
  void Fields(XmlFields& f);
};
