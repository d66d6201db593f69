#pragma once
#include "core/commands/TypedBaseCommand.h"

// Fetches the texts that the media server adds to those of the client, after the player has chosen another language.
class RefreshExternalStringsCommand final : public TypedBaseCommand<RefreshExternalStringsCommand> {
 private:
  Routine RunInternal() override;
};
