/*
 * Encodes the outgoing chat text and reads back the filtered one.
 */
#include "net/api/social/SendChatMessageRequest.h"

#include "engine/data/Text.h"
#include "engine/web/WebForm.h"
#include "net/transport/game/RequestParameters.h"

void SendChatMessageRequest::AddRequestParameters(RequestParameters& parameters) const {
  // Escaping comes first: "a b" becomes "a%20b", then "a+b".
  parameters.Add("Message", ReplaceAll(EscapeUrl(chatMessage), "%20", "+"));
}

void SendChatMessageResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("Message", filteredMessage);
}
