#pragma once
#include "debug/scripts/AutomationRequest.h"
#include "engine/object/Component.h"
#include "engine/object/ProcessWide.h"

// The way to the server of scripts. Whoever answers there controls the client, so its name comes from the packaged
// environment alone, and only a server on this machine is spoken to without encryption.
class AutomationRequestHandler final : public Component {
 public:
  static void Init();
  static AutomationRequestHandler& Instance() { return **instance; }

  static std::string AddressOf(const std::string& path);  // of a call, or of a script's file
  static std::string UserAgent();

  Routine Execute(Ref<AutomationRequest> request);

 private:
  static inline ProcessWide<Weak<AutomationRequestHandler>> instance;
};
