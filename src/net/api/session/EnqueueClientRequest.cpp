#include "net/api/session/EnqueueClientRequest.h"

#include "net/transport/WWWWrapper.h"

void EnqueueClientRequest::OnResponse(const WWWWrapper& transfer) {
  response->jexqCookie = transfer.GetResponseCookie("JexQ");
  if (response->position < 1 && response->clientId.empty()) FailToParse();
}

void EnqueueClientResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("ClientID", clientId);
  f.Attribute("NumInQueue", numInQueue);
  f.Attribute("Pos", position);
}
