/*
 * Turns the content of a message into the form that is shown, with the button's text derived from
 * the message's type.
 */
#include "social/inbox/ItemInboxMessageData.h"

#include "social/inbox/ItemInboxLogic.h"

ItemInboxMessageData::ItemInboxMessageData(const ItemInboxContent& content)
    : header(content.subject),
      description(content.content),
      linkText(content.linkText),
      linkPath(content.linkPath),
      actionText(ItemInboxLogic::ItemInboxTypeString(content.itemInboxType)),
      isDeletable(content.isDeletable),
      expirationDateTime(content.expirationDate),
      itemInboxType(content.itemInboxType) {}

// The cast selects the constructor above; without it this one would delegate to itself.
ItemInboxMessageData::ItemInboxMessageData(const ItemInboxMessageComponentData& message)
    : ItemInboxMessageData(static_cast<const ItemInboxContent&>(message)) {
  attachments = message.attachments;
}
