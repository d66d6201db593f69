#include "net/api/social/MarkMessageAsReadRequest.h"

void MarkMessageAsReadRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("MessageType", messageType);
  parameters.Add("MessageId", messageId);
  parameters.Add("DoNotShow", doNotShow);
}
