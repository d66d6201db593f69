#include "net/transport/game/RavorerRequest.h"

#include "net/transport/WWWWrapper.h"

void BaseResponse::Fields(XmlFields& f) {
  f.Attribute("Operation", operation);
  f.Attribute("Node", node);
  f.Attribute("ERR", errorCode);
  f.Attribute("DBG", debugMessage);
}

void BaseRouterResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("SID", sessionId);
  f.Attribute("ASID", actorSessionId);
}

void BaseDataReply::Fields(XmlFields& f) {
  if (!f.HasAttribute("ERR")) throw XmlParseException("unable to parse xml", "a data reply without ERR");
  f.Attribute("Operation", operation);
  f.Attribute("node", node);
  f.Attribute("ERR", errorCode);
  f.Attribute("DBG", debugMessage);
}

void RavorerRequest::Take(const BaseResponse& record) {
  errorCode = record.errorCode;
  state = errorCode ? State::Failed : State::Ok;
  debugMessage = record.debugMessage;
  node = record.node;
}

void RavorerRequest::ParseErrorNumber(const WWWWrapper& transfer) {
  if (transfer.Text().empty()) return;
  try {
    Take(ParseXml<BaseResponse>(transfer.Text()));
  } catch (const XmlParseException&) {
    // The operation has no reply record, so any other text is ignored.
  }
}
