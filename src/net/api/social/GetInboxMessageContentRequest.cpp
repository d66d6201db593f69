#include "net/api/social/GetInboxMessageContentRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetInboxMessageContentResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("ItemInboxContent", content);
}
