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

// One call to a server. A feature makes it, hands it to `RequestHandler` and learns the outcome from `onComplete` or
// by waiting; failures of servers and networks are values here, never exceptions. It may be sent again after it
// completed.
class Request : public Object {
 public:
  NESTED_ENUM(State, Initial, Active, Canceled, Failed, RetryAfterAuth, Ok)
  // NoNetwork: the transfer found no connection, so nothing has left; LocalError: it got lost; RemoteError: a status.
  NESTED_ENUM(TransportError, None, NoNetwork, LocalError, RemoteError, IncompleteResponse, InvalidChecksum,
              FailedToParseResponse)

  State state = State::Initial;
  TransportError transportError = TransportError::None;
  std::optional<std::int32_t> httpStatus;
  std::string debugMessage;  // why it failed
  bool useCookies = false;   // whether the transport's cookies travel with it
  // False for what spends, sells or gives: once it may have arrived, it goes out again by itself only to a server that
  // knows it again.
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

  // Nothing, and the request has failed, when the reply is not such a record.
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
