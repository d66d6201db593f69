#pragma once
#include "core/commands/TypedBaseCommand.h"

// The game server has a session for whoever plays with a swing device, to which their games belong. One of these ends
// it; the other brings it in line with the device in use.
class EndSwingDeviceSessionCommand final : public TypedBaseCommand<EndSwingDeviceSessionCommand> {
  Routine RunInternal() override;
};

class CheckSwingDeviceSessionCommand final : public TypedBaseCommand<CheckSwingDeviceSessionCommand> {
 public:
  enum class SessionState { None, Valid, Invalid };  // the last: it is another device's
  static SessionState CheckSessionState();
  static bool ShouldRun();

 private:
  Routine RunInternal() override;
};
