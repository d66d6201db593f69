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
  // Both answer whether the message is done with.
  RoutineOf<bool> RunAction();
  bool FollowLink();

  std::optional<ItemInboxMessageData> data;
  DeepLinkPtr target;  // of a link within the game
};
