/*
 * Reads the message content from the ItemInboxContent element.
 */
#include "net/api/social/GetInboxMessageContentRequest.h"

void GetInboxMessageContentResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("ItemInboxContent", content);
}
