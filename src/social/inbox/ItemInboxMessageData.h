#pragma once
#include "social/inbox/ItemInboxComponents.h"

// A message of the inbox as it is shown.
struct ItemInboxMessageData {
  std::string header, description, linkText, linkPath;
  std::string actionText;  // text of the claim, delete or close button
  bool isDeletable = false;
  std::optional<DateTime> expirationDateTime;
  std::vector<ItemInboxAttachment> attachments;
  ItemInboxType itemInboxType = ItemInboxType::Attachment;

  explicit ItemInboxMessageData(const ItemInboxContent& content);
  explicit ItemInboxMessageData(const ItemInboxMessageComponentData& message);

  bool IsAttachment() const { return itemInboxType == ItemInboxType::Attachment; }
  bool HasLink() const {
    return itemInboxType == ItemInboxType::DeepLink || itemInboxType == ItemInboxType::ExternalLink;
  }
};
