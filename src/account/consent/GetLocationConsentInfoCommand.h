#pragma once
#include "core/commands/TypedBaseCommand.h"

// Looks up whether the law where the player is wants their consent. It works in the background and never disturbs the
// player; who needs the answer waits for it, but not for long.
class GetLocationConsentInfoCommand final : public TypedBaseCommand<GetLocationConsentInfoCommand> {
 public:
  enum class LocationConsent { Unknown, Required, NotRequired };

  static bool ShouldRun();
  // Until it has an answer, or 10 seconds after it began. It goes on all the same.
  static Routine WaitForCompletion(Ref<GetLocationConsentInfoCommand> command);

  LocationConsent locationConsentResult = LocationConsent::Unknown;

 private:
  Routine RunInternal() override;

  bool isPending = false;
  double startTime = 0;
};
