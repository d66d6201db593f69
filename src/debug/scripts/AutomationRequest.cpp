/*
 * Builds the forms of the automation requests and interprets their replies, where an "ERROR"
 * header turns even a parsed reply into a failure.
 */
#include "debug/scripts/AutomationRequest.h"

#include "core/logging/DebugUtils.h"
#include "net/transport/WWWWrapper.h"

WebForm AutomationRequest::GetBody() const {
  WebForm form;
  form.Add("ignore", "");  // every call is a POST
  return form;
}

void AutomationRequest::ParseResponseInternal(const WWWWrapper& transfer) {
  Request::ParseResponseInternal(transfer);
  const std::string error = transfer.GetResponseHeaderValue("ERROR").value_or("");
  // For a `RemoteError` the header replaces the message that is already there. For another kind of
  // error an existing message stays, and the header is ignored.
  if (error.empty() || (!debugMessage.empty() && transportError != TransportError::RemoteError)) return;
  state = State::Failed;
  debugMessage = error;
}

void GetScriptRequest::Response::Fields(XmlFields& f) {
  f.Attribute("result", result);
  f.Attribute("script", script);
  f.Attribute("scriptId", scriptId);
  f.List(nullptr, "setvar", setvars);
}

WebForm SetScriptStatusRequest::GetBody() const {
  WebForm form;
  form.Add("scriptId", scriptId);
  form.Add("scriptName", scriptName);
  form.Add("status", NameOf(status));
  return form;
}
void SetScriptStatusRequest::ParseErrorResponse(const WWWWrapper& transfer) {
  // Gives callers a result instead of null after an error reply. `GetScriptRequest` has no such
  // function, so its response isn't filled in that case.
  response = std::make_shared<Response>(Response{Result::UNKNOWN_ERROR});
  DebugUtils::Log(transfer.Text());
}

WebForm AddLogMessageRequest::GetBody() const {
  WebForm form;
  form.Add("scriptId", scriptId);
  form.Add("scriptName", scriptName);
  form.Add("message", message);
  return form;
}
void AddLogMessageRequest::ParseErrorResponse(const WWWWrapper&) {
  response = std::make_shared<Response>(Response{Result::UNKNOWN_FAILURE});
}
