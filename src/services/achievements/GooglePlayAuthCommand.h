#pragma once
#include "core/commands/TypedBaseCommand.h"

// Signs the player in to the platform's game service at the start. They are asked once; the device keeps the answer.
class GooglePlayAuthCommand final : public TypedBaseCommand<GooglePlayAuthCommand> {
 public:
  bool forceSDKRequest = false;  // signs in without asking, even after a refusal

 private:
  Routine RunInternal() override;
  RoutineOf<bool> Ask();
  Routine SignIn();
};
