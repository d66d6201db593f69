#pragma once
#include "engine/object/Component.h"
#include "engine/object/ProcessWide.h"
#include "net/transport/router/CallRouterRequest.h"

class CallRouterRequestHandler final : public Component {
 public:
  static void Init();
  static CallRouterRequestHandler& Instance() { return **instance; }

  Routine Execute(Ref<CallRouterRequest> request);

 private:
  static inline ProcessWide<Weak<CallRouterRequestHandler>> instance;
};
