#pragma once
#include "social/inbox/ItemInboxMessageData.h"
#include "social/inbox/messages/ItemInboxMessageCommand.h"

// A message from those who run the game, with its link or attachments. A global one is shown the same way, but is not
// the player's to delete.
class ItemInboxAdminMessageCommand final : public ItemInboxMessageCommand {
 public:
  static Ref<ItemInboxAdminMessageCommand> Create(BaseCommand* parent, InboxEntry* inbox,
                                                  const ItemInboxMessageData& data);

 private:
  Routine RunInternal() override;
  Routine RunAction();
  void ExecuteLink();

  std::optional<ItemInboxMessageData> data;
};
