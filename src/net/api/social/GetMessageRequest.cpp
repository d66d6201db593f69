#include "net/api/social/GetMessageRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetMessageResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("Message", message);
}
