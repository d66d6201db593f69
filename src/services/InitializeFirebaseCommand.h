#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Starts the platform's services for push messages and crash reports. Nobody waits for it.
class InitializeFirebaseCommand final : public TypedBaseCommand<InitializeFirebaseCommand> {
 private:
  void OnRun() override { NotBuilt("the platform's push and crash services"); }
};
