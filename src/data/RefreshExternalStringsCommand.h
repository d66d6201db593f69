#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "data/Importance.h"

// Fetches the texts that the media server adds to those of the client, after the player has chosen another language.
class RefreshExternalStringsCommand final : public TypedBaseCommand<RefreshExternalStringsCommand> {
 public:
  // For flows that may have changed the language, which drops those texts.
  static Routine RunIfMissing(Ref<BaseCommand> parent);
  static void FetchIfMissing(BaseCommand* parent);  // behind a player who goes on without them meanwhile

 private:
  Routine RunInternal() override;

  Importance importance = Importance::Declinable;  // the packaged texts do
};
