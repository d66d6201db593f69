#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "data/Importance.h"

// Downloads the additional texts of the media server after the player has changed the language.
class RefreshExternalStringsCommand final : public TypedBaseCommand<RefreshExternalStringsCommand> {
 public:
  // For flows that may have changed the language, which clears these texts.
  static Routine RunIfMissing(Ref<BaseCommand> parent, Importance importance = Importance::Declinable);
  static void FetchIfMissing(BaseCommand* parent);  // in the background

 private:
  Routine RunInternal() override;

  Importance importance = Importance::Declinable;  // the packaged texts suffice
};
