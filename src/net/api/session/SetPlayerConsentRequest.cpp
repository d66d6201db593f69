/*
 * Writes the two consent answers, the second of which may have no value.
 */
#include "net/api/session/SetPlayerConsentRequest.h"

#include "net/transport/game/RequestParameters.h"

void SetPlayerConsentRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("ConsentRequired", consentRequired);
  // An unanswered question must stay distinct from a refusal, hence AddIfSet.
  parameters.AddIfSet("ConsentAccepted", consentAccepted);
}
