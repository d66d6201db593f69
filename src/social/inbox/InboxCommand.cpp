#include "social/inbox/InboxCommand.h"

#include "core/NotBuilt.h"
#include "shop/promotions/bonus/BonusMenuPanel.h"
#include "social/inbox/InboxEntry.h"

Ref<InboxCommand> InboxCommand::Create(BaseCommand* parent, BonusMenuPanel* bonusMenuPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->bonusMenuPanel = bonusMenuPanel;
  return command;
}

void InboxCommand::OnRun() {
  Own(bonusMenuPanel->CreateInboxEntry());
  bonusMenuPanel->SetHeaderLabels();
  NotBuilt("chat: the messages of the inbox");
}
