#pragma once
#include "core/commands/TypedBaseCommand.h"

// Settles whether the player agrees to being measured: with what the server knows, else with the law of the player's
// place, and with a question where that wants one.
class PlayerConsentCommand final : public TypedBaseCommand<PlayerConsentCommand> {
 private:
  Routine RunInternal() override;
  Routine ResolveLocationConsent();
  Routine AskPlayer();
  Routine ShowOtherOptions();
  Routine Report(bool consentRequired, std::optional<bool> consentAccepted);

  bool isAccepted = false;
};
