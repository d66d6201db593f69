#pragma once
#include "core/commands/TypedBaseCommand.h"

// Starts the platform's services for push messages and crash reports. The command never exits, so don't wait for it.
class InitializeFirebaseCommand final : public TypedBaseCommand<InitializeFirebaseCommand> {
 private:
  void OnRun() override;
};
