#pragma once
#include "core/commands/TypedBaseCommand.h"

// Starts the platform's services for push messages and crash reports. Nobody waits for it, and it never exits.
class InitializeFirebaseCommand final : public TypedBaseCommand<InitializeFirebaseCommand> {
 private:
  void OnRun() override;
};
