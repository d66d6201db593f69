#pragma once
#include "debug/scripts/AutomationRequest.h"
#include "engine/object/Component.h"
#include "engine/object/ProcessWide.h"

// Sends requests to the automation server. That server controls the client, so its host name is only taken from the
// packaged environment, and unencrypted connections are allowed only to this machine.
class AutomationRequestHandler final : public Component {
 public:
  static void Init();
  static AutomationRequestHandler& Instance() { return **instance; }

  static std::string AddressOf(const std::string& path);  // URL of a request or a script file
  static std::string UserAgent();

  Routine Execute(Ref<AutomationRequest> request);

 private:
  static inline ProcessWide<Weak<AutomationRequestHandler>> instance;
};
