#pragma once
#include "core/commands/TypedBaseCommand.h"

// Finds out whether the player agrees to tracking: from the server, or otherwise from the law at the player's location.
// If the law requires consent, the player is asked.
class PlayerConsentCommand final : public TypedBaseCommand<PlayerConsentCommand> {
 private:
  Routine RunInternal() override;
  Routine ResolveLocationConsent();
  Routine AskPlayer();
  Routine ShowOtherOptions();
  Routine Report(bool consentRequired, std::optional<bool> consentAccepted);

  bool isAccepted = false;
};
