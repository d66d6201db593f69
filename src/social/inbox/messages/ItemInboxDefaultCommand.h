#pragma once
#include "social/inbox/ItemInboxComponents.h"
#include "social/inbox/ServerGameEntity.h"
#include "social/inbox/messages/ItemInboxMessageCommand.h"

// Shows messages that only need to be collected: packs, prizes, promotion rewards and notices.
class ItemInboxDefaultCommand final : public ItemInboxMessageCommand {
 public:
  static Ref<ItemInboxDefaultCommand> Create(BaseCommand* parent, InboxEntry* inbox,
                                             const ItemInboxServerGameEntity& entity);
  void SetShowdownPrizes(const ItemInboxShootoutPrizeComponentData& prizes) { showdownPrizes = prizes; }

 private:
  Routine RunInternal() override;

  ItemInboxServerGameEntity gameEntity;
  std::optional<ItemInboxShootoutPrizeComponentData> showdownPrizes;
};
