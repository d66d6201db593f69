#pragma once
#include "core/commands/TypedBaseCommand.h"

// Players who use a swing device have a session on the game server, which their games belong to. The first command ends
// the session; the second one matches it to the device in use.
class EndSwingDeviceSessionCommand final : public TypedBaseCommand<EndSwingDeviceSessionCommand> {
  Routine RunInternal() override;
};

class CheckSwingDeviceSessionCommand final : public TypedBaseCommand<CheckSwingDeviceSessionCommand> {
 public:
  enum class SessionState { None, Valid, Invalid };  // Invalid: it belongs to another device
  static SessionState CheckSessionState();
  static bool ShouldRun();

 private:
  Routine RunInternal() override;
};
