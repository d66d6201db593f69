#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <source_location>
#include <string>
#include <string_view>

#include "engine/data/XmlFields.h"
#include "engine/object/Event.h"
#include "engine/object/Log.h"

class WWWWrapper;

// One request to a server. Features pass it to `RequestHandler` and get the outcome from `onComplete` or by waiting.
// Failures of servers and networks are reported in `state`, never as exceptions. A completed request can be sent again.
class Request : public Object {
 public:
  NESTED_ENUM(State, Initial, Active, Canceled, Failed, RetryAfterAuth, Ok)
  // NoNetwork: no connection, so nothing was sent; LocalError: the transfer failed later; RemoteError: an error status.
  NESTED_ENUM(TransportError, None, NoNetwork, LocalError, RemoteError, IncompleteResponse, InvalidChecksum,
              FailedToParseResponse)

  State state = State::Initial;
  TransportError transportError = TransportError::None;
  std::optional<std::int32_t> httpStatus;
  std::string debugMessage;  // why it failed
  bool gotWebPage = false;   // of a network or gateway, instead of the server's reply
  bool useCookies = false;   // send the transport's cookies
  // False for requests that spend, sell or give something. Once they may have arrived, they are repeated automatically
  // only if the server recognises repeats.
  bool isRepeatable = true;

  Event<void(Request*)> onComplete;  // raised once per completion
  void NotifyComplete() { onComplete.Raise(this); }
  void Cancel() { state = State::Canceled; }
  void Log(LogLevel level, std::string_view text = {}, std::source_location where = std::source_location::current());

  // Reads the outcome of a finished transfer; the transports call it.
  void ParseResponse(const WWWWrapper& transfer);

 protected:
  virtual void ParseResponseInternal(const WWWWrapper& transfer);
  virtual void ParseErrorResponse(const WWWWrapper& /*transfer*/) {}
  virtual void ParseSuccessResponse(const WWWWrapper& /*transfer*/) {}

  // Returns null and marks the request as failed if the reply isn't such a record.
  template <class T>
  std::shared_ptr<T> ParseXmlResponse(const WWWWrapper& transfer, const char* rootName = nullptr) {
    if constexpr (requires { T::XmlName; }) rootName = rootName ? rootName : T::XmlName;
    auto record = std::make_shared<T>();
    const auto read = [](void* into, XmlFields& f) { f.Value(*static_cast<T*>(into)); };
    return ReadXml(transfer, rootName, record.get(), read) ? record : nullptr;
  }
  void OnParseXmlError(const XmlParseException& error);
  void FailToParse(std::string_view message = "Unable to parse response from server");

 private:
  bool ReadXml(const WWWWrapper& transfer, const char* rootName, void* record, void (*read)(void*, XmlFields&));
};
