/*
 * Turns a finished transfer into the outcome of a request. ParseResponse first has
 * ParseResponseInternal judge the transfer, then calls the success or the error hook, depending on
 * `state`. A success hook can still end in failure: if the reply isn't the expected record,
 * ReadXml catches the exception and marks the request as failed.
 */
#include "net/transport/Request.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/Regex.h"
#include "engine/object/Component.h"
#include "net/transport/WWWWrapper.h"

void Request::ParseResponse(const WWWWrapper& transfer) {
  ParseResponseInternal(transfer);
  if (state == State::Ok) {
    ParseSuccessResponse(transfer);
  } else {
    ParseErrorResponse(transfer);
  }
}

// A page of a network that asks for a sign-in, or of a gateway whose server is down, can arrive with status 200.
// Requests that read no record from their reply would take it for success. Some pages begin without <html>.
static bool IsWebPage(std::string_view reply) {
  // Skips XML declarations, comments, white space and byte order marks before the first element.
  // The closing \b demands a whole name, so <head> matches but <header> doesn't.
  static const Regex start(
      R"(^(?><\?.*?\?>|<!--.*?-->|\s|\x{FEFF})*<(!doctype\s+html|html|head|title|meta|script|body)\b)",
      Regex::IgnoreCase | Regex::DotMatchesAll);
  constexpr std::size_t longestStart = 2000;  // bytes before the root element
  return start.IsIn(reply.substr(0, longestStart));
}

// The first check that applies decides, so their order matters. A reply with status 200 that was
// cut off is reported as IncompleteResponse even if the transfer also has an error text, and an
// error text comes before the checksum. An empty status compares as less than 300 and so passes
// the redirection check.
void Request::ParseResponseInternal(const WWWWrapper& transfer) {
  const auto fail = [this](TransportError error, std::string message) {
    state = State::Failed;
    transportError = error;
    debugMessage = std::move(message);
  };
  httpStatus = transfer.GetHttpStatusCode();
  gotWebPage = IsWebPage(transfer.Text());
  if (httpStatus && *httpStatus < 400 && transfer.IsCompleteResponse() == false) {
    fail(TransportError::IncompleteResponse, "Response from server was incomplete.");
  } else if (!transfer.Error().empty()) {
    fail(httpStatus                     ? TransportError::RemoteError
         : transfer.FoundNoConnection() ? TransportError::NoNetwork
                                        : TransportError::LocalError,
         transfer.Error());
  } else if (httpStatus >= 300) {  // a redirection that wasn't followed
    fail(TransportError::RemoteError, "Unexpected status " + std::to_string(*httpStatus) + ".");
  } else if (transfer.IsContentValid() == false) {
    fail(TransportError::InvalidChecksum, "Response data has invalid checksum.");
  } else if (gotWebPage) {
    FailToParse();
  } else {
    state = State::Ok;
    transportError = TransportError::None;
    debugMessage.clear();
  }
}

// Works without the record's type: ParseXmlResponse passes a function that casts the pointer back.
// On failure the record may be half filled, and ParseXmlResponse drops it.
bool Request::ReadXml(const WWWWrapper& transfer, const char* rootName, void* record, void (*read)(void*, XmlFields&)) {
  try {
    ParseXml(transfer.Text(), rootName, record, read);
    return true;
  } catch (const XmlParseException& error) {
    OnParseXmlError(error);
    return false;
  }
}

void Request::OnParseXmlError(const XmlParseException& error) {
  // Logged before FailToParse, so the line shows the state that the request had until now.
  Log(LogLevel::Error, std::string(error.what()) + ": " + error.cause);
  FailToParse();
}

void Request::FailToParse(std::string_view message) {
  state = State::Failed;
  transportError = TransportError::FailedToParseResponse;
  debugMessage = message;
}

void Request::Log(LogLevel level, std::string_view text, std::source_location where) {
  std::string line = DebugUtils::GetCallingMethodName(where) + ": " + ClassName(*this) + ": " + NameOf(state);
  if (!text.empty()) line.append(": ").append(text);
  ::Log(level, line);
}
