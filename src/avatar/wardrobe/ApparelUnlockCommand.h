#pragma once
#include "core/commands/TypedBaseCommand.h"

class ApparelUnlockAppearancePanel;

// Sells the Appearance view of the wardrobe, once, for credits.
class ApparelUnlockCommand final : public TypedBaseCommand<ApparelUnlockCommand> {
 public:
  enum class CommandResult { Back, Unlocked };

  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;
  Routine Purchase(std::int32_t price);
  Routine OfferCredits();
  void OnSavePrompt(bool isShown);

  Ref<ApparelUnlockAppearancePanel> unlockPanel;
};
