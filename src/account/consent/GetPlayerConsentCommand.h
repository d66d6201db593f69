#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/data/DateTime.h"

// Asks the game server what the player answered before.
class GetPlayerConsentCommand final : public TypedBaseCommand<GetPlayerConsentCommand> {
 public:
  enum class PlayerConsentStatus { Unknown, NotRequired, Required, Accepted, Declined };

  PlayerConsentStatus playerConsentStatusResult = PlayerConsentStatus::Unknown;
  std::optional<DateTime> utcConsentLastCheckedResult;  // when the law of the player's place was looked up

 private:
  Routine RunInternal() override;
};
