#pragma once
#include "social/inbox/ItemInboxMessageData.h"
#include "social/inbox/messages/ItemInboxMessageCommand.h"

// A message from the game's operators, with its link or attachments. Also shows global messages, which the player can't
// delete.
class ItemInboxAdminMessageCommand final : public ItemInboxMessageCommand {
 public:
  static Ref<ItemInboxAdminMessageCommand> Create(BaseCommand* parent, InboxEntry* inbox,
                                                  const ItemInboxMessageData& data);

 private:
  Routine RunInternal() override;
  // Both return whether the message is finished.
  RoutineOf<bool> RunAction();
  bool FollowLink();

  std::optional<ItemInboxMessageData> data;
  DeepLinkPtr target;  // of a link within the game
};
