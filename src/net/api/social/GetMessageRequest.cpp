/*
 * Reads the Message element into the reply's record.
 */
#include "net/api/social/GetMessageRequest.h"

void GetMessageResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("Message", message);
}
