#include "social/inbox/ItemInboxMessageData.h"

#include "core/strings/StringTable.h"

ItemInboxMessageData::ItemInboxMessageData(const ItemInboxContent& content)
    : header(content.subject),
      description(content.content),
      linkText(content.linkText),
      linkPath(content.linkPath),
      actionText(ItemInboxLogic::ItemInboxTypeString(content.itemInboxType)),
      isDeletable(content.isDeletable),
      expirationDateTime(content.expirationDate),
      itemInboxType(content.itemInboxType) {}

ItemInboxMessageData::ItemInboxMessageData(const ItemInboxMessageComponentData& message)
    : ItemInboxMessageData(static_cast<const ItemInboxContent&>(message)) {
  attachments = message.attachments;
}

std::string ItemInboxLogic::ItemInboxTypeString(ItemInboxType type) {
  switch (type) {
    case ItemInboxType::Attachment: return StringTable::GetExpandedString("Inbox.claim");
    case ItemInboxType::DeepLink:
    case ItemInboxType::ExternalLink: return StringTable::GetExpandedString("Inbox.delete");
    default: return StringTable::GetExpandedString("Generic.Close");
  }
}
