/*
 * Writes the parameters of the wait request and reads the list of timeouts from its reply.
 */
#include "net/api/multiplayer/WaitForOpponentRequest.h"

#include "net/transport/game/RequestParameters.h"

void WaitForOpponentRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("IsResumeScreen", isResumeScreen);
  parameters.Add("Name", name);
}

void WaitForOpponentResponse::Fields(XmlFields& f) {
  // The base fields are read here explicitly, because this Fields hides the one in BaseResponse.
  BaseResponse::Fields(f);
  f.List("TimeoutSeconds", "e", timeoutSeconds);
}
