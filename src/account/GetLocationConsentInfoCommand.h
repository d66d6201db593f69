#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Asks the server whether the law where the player is wants their consent.
class GetLocationConsentInfoCommand final : public TypedBaseCommand<GetLocationConsentInfoCommand> {
 public:
  static bool ShouldRun() { return true; }  // nobody has been asked yet
  // Gives up 10 seconds after it was started.
  static Routine WaitForCompletion(Ref<GetLocationConsentInfoCommand> command) {
    while (command->IsRunning() && Clock::RealTime() < command->startTime + 10) co_await NextFrame();
  }

 private:
  Routine RunInternal() override {
    startTime = Clock::RealTime();
    NotBuilt("consent by location");
    co_return;
  }

  double startTime = 0;
};
