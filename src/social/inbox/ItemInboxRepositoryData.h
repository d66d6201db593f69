#pragma once
#include <cstdint>
#include <map>

#include "engine/data/DateTime.h"
#include "engine/data/Guid.h"

// The session's copy of the item inbox.
struct ItemInboxRepositoryData {
  struct Item {
    Guid gameEntityId;    // empty for a global message
    Guid inboxMessageId;  // empty for entries added by an event
    std::string shortMsg;
    DateTime created;
    std::int64_t components = 0;  // bit field of the entry's components

    // The title of an entry of unknown type is this string key, so the key must not have a text.
    bool IsSupported() const { return shortMsg != "Inbox.Short"; }
  };

  std::map<Guid, Item> content;
  std::int32_t count = 0;  // last count from the server; may differ from the size of `content`

  void Clear() { *this = {}; }
};
