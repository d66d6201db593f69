#include "net/transport/store/ZazUrazRequest.h"

#include "core/logging/DebugUtils.h"
#include "net/transport/FormFields.h"
#include "net/transport/WWWWrapper.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/store/ApiError.h"

std::optional<std::string> ZazUrazRequest::GetBody() const {
  if (method == Method::Get) return {};
  FormFields form;
  AddFields(form);
  if (form.Pairs().empty()) form.Add("ignore", "");  // the server takes no empty form
  return form.Encode();
}

std::string ZazUrazRequest::GetNodeID() {
  const auto& gameServer = RavorerRequestHandler::Instance();
  return gameServer.node.empty() ? gameServer.hostname.substr(0, gameServer.hostname.find('.')) : gameServer.node;
}

// "WARNING: API:User_NotFound" or "WARNING: GS:1056", and "MESSAGE" with a text for it.
void ZazUrazRequest::ParseResponseInternal(const WWWWrapper& transfer) {
  Request::ParseResponseInternal(transfer);

  apiErrorCode = ApiError::None;
  gsErrorCode = 0;
  const std::string warning = transfer.GetResponseHeaderValue("WARNING").value_or("");
  if (warning.starts_with("API:")) {
    AsNumber number{apiErrorCode};
    if (!ReadText(warning.substr(4), apiErrorCode) && !ReadText(warning.substr(4), number)) {
      DebugUtils::LogWarning("Unable to parse API error: " + warning);
      apiErrorCode = ApiError::Unknown;
    }
  }
  if (warning.starts_with("GS:") && !ReadText(warning.substr(3), gsErrorCode)) {
    DebugUtils::LogWarning("Unable to parse game server error: " + warning);
  }

  apiErrorMessage = transfer.GetResponseHeaderValue("MESSAGE").value_or("");
  if (!apiErrorMessage.empty() && (debugMessage.empty() || transportError == TransportError::RemoteError)) {
    debugMessage = apiErrorMessage;
  }
  if (apiErrorCode != ApiError::None || gsErrorCode != 0) state = State::Failed;
}
