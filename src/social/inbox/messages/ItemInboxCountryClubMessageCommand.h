/*
 * Declares the command for a country club's message, which keeps the data given to Create until
 * RunInternal passes it to the view.
 */
#pragma once
#include "social/inbox/ItemInboxComponents.h"
#include "social/inbox/messages/ItemInboxMessageCommand.h"

// A country club's welcome, which leads to the club.
class ItemInboxCountryClubMessageCommand final : public ItemInboxMessageCommand {
 public:
  static Ref<ItemInboxCountryClubMessageCommand> Create(BaseCommand* parent, InboxEntry* inbox,
                                                        const ItemInboxCountryClubMessageData& data);

 private:
  Routine RunInternal() override;

  // Held by value, since the command runs after Create has returned.
  ItemInboxCountryClubMessageData componentData;
};
