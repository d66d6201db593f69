#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"

class BonusMenuPanel;

// The section of the bonus menu that lists the player's messages and gifts.
class InboxCommand final : public TypedBaseCommand<InboxCommand> {
 public:
  enum class CommandResult { None, DeepLink };

  static Ref<InboxCommand> Create(BaseCommand* parent, BonusMenuPanel* bonusMenuPanel);

  CommandResult result = CommandResult::None;
  DeepLinkPtr deepLinkTo;

 private:
  void OnRun() override;

  Weak<BonusMenuPanel> bonusMenuPanel;
};
