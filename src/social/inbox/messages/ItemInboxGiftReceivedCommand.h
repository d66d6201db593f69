#pragma once
#include "multiplayer/gifting/MPGiftingCommand.h"
#include "social/inbox/ServerGameEntity.h"
#include "social/inbox/messages/ItemInboxMessageCommand.h"

class ItemInboxGiftReceivedEntry;
struct ItemInboxGiftReceivedComponentData;

// Another player's gift. Thanking them collects it; passes and balls can be returned in kind.
class ItemInboxGiftReceivedCommand final : public ItemInboxMessageCommand {
 public:
  // The entity must have the record of a gift.
  static Ref<ItemInboxGiftReceivedCommand> Create(BaseCommand* parent, InboxEntry* inbox,
                                                  const ItemInboxServerGameEntity& entity);

 private:
  Routine RunInternal() override;
  Routine PrepareGiftBack();
  RoutineOf<std::string> FindSendersBall();  // empty unless the sender uses a ball that the store sells
  Routine GiftBack();
  const ItemInboxGiftReceivedComponentData& Gift() const;

  ItemInboxServerGameEntity gameEntity;
  Ref<ItemInboxGiftReceivedEntry> giftEntry;
  MPGiftingCommand::DisplayMode giftBackMode = MPGiftingCommand::DisplayMode::Ball;
  std::string giftBackItemId;
};
