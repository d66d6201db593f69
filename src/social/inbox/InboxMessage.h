#pragma once
#include "core/strings/StringTable.h"
#include "engine/data/DateTime.h"
#include "engine/data/Guid.h"

// A message as the list of the inbox knows it.
struct InboxMessage {
  Guid gameEntityId, inboxMessageId;
  std::string title;
  DateTime receiveDate;  // in UTC
  std::string icon = "email";

  std::string Title() const { return title.empty() ? StringTable::GetExpandedString("Inbox.defaultTitle") : title; }
  bool IsGlobalMessage() const { return !gameEntityId; }  // sent to many players, so there is no entity for this one
  Guid GetGuidForItem() const { return IsGlobalMessage() ? inboxMessageId : gameEntityId; }
};
