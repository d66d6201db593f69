/*
 * Marks a message as read, with a static helper that builds and starts the request in one step.
 */
#include "net/api/social/MarkMessageAsReadRequest.h"

#include "net/transport/RequestHandler.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/RequestParameters.h"

void MarkMessageAsReadRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("MessageType", messageType);
  parameters.Add("MessageId", messageId);
  parameters.Add("DoNotShow", doNotShow);
}

void MarkMessageAsReadRequest::Send(MessageType type, const std::string& messageId) {
  const auto request = New<MarkMessageAsReadRequest>();
  request->messageType = type;
  request->messageId = messageId;
  request->doNotShow = true;
  // Starts the routine and returns at once, so the caller learns neither the result nor a failure.
  RavorerRequestHandler::Instance().StartRoutine(RequestHandler::Execute(request));
}
