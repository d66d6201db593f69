/*
 * Lists the player's inbox without the message bodies.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "engine/data/Guid.h"
#include "net/transport/game/GameServerRequest.h"

// A message in the list of the inbox.
struct ItemInboxItem {
  // Two different keys: collecting and deleting take `gameEntityId`, while fetching the content
  // takes `inboxMessageId`.
  Guid gameEntityId, inboxMessageId;
  std::string subject;
  DateTime created;
  std::int64_t components = 0;
  void Fields(XmlFields& f);
};

struct GetItemInboxContentResponse : BaseResponse {
  std::vector<ItemInboxItem> itemInboxContent;
  void Fields(XmlFields& f);
};

class GetItemInboxContentRequest final : public GameServerRequest<GetItemInboxContentResponse> {
 public:
  GetItemInboxContentRequest() : GameServerRequest("GetItemInboxContent") {}
};
