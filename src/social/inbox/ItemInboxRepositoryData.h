#pragma once
#include <cstdint>
#include <map>

#include "engine/data/DateTime.h"
#include "engine/data/Guid.h"

// What the session knows of the item inbox.
struct ItemInboxRepositoryData {
  struct Item {
    Guid gameEntityId;    // empty for a global message
    Guid inboxMessageId;  // empty for what an event has brought
    std::string shortMsg;
    DateTime created;
    std::int64_t components = 0;  // what kind of entry it is

    // An entry of no known kind has this key for its title, to which no language may give a text.
    bool IsSupported() const { return shortMsg != "Inbox.Short"; }
  };

  std::map<Guid, Item> content;
  std::int32_t count = 0;  // as the server told last, which need not be the size of the content

  void Clear() { *this = {}; }
};
