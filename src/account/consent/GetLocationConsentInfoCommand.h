#pragma once
#include "core/commands/TypedBaseCommand.h"

// Looks up whether the law at the player's location requires consent. Runs in the background and shows no errors.
class GetLocationConsentInfoCommand final : public TypedBaseCommand<GetLocationConsentInfoCommand> {
 public:
  enum class LocationConsent { Unknown, Required, NotRequired };

  static bool ShouldRun();
  // Returns when the result is there, or 10 seconds after the command began. The command itself goes on.
  static Routine WaitForCompletion(Ref<GetLocationConsentInfoCommand> command);

  LocationConsent locationConsentResult = LocationConsent::Unknown;

 private:
  Routine RunInternal() override;

  bool isPending = false;
  double startTime = 0;
};
