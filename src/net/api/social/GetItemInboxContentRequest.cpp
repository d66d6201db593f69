/*
 * Reads the inbox list, one item per "e" element.
 */
#include "net/api/social/GetItemInboxContentRequest.h"

void ItemInboxItem::Fields(XmlFields& f) {
  f.Attribute("gameEntityId", gameEntityId);
  f.Attribute("inboxMessageId", inboxMessageId);
  f.Attribute("subject", subject);
  f.Attribute("created", created);
  f.Attribute("components", components);
}

void GetItemInboxContentResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  // This ItemInboxContent is a list of summaries; GetInboxMessageContentResponse reads a single
  // record under the same name.
  f.List("ItemInboxContent", "e", itemInboxContent);
}
