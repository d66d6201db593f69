#pragma once
#include "engine/data/Guid.h"
#include "net/transport/Request.h"

class RequestParameters;

// The attributes that all game-server replies have.
struct BaseResponse {
  static constexpr const char* XmlName = "response";

  std::string operation, node, debugMessage;
  std::int32_t errorCode = 0;
  void Fields(XmlFields& f);
};

// Replies that open or keep a session.
struct BaseRouterResponse : BaseResponse {
  std::string sessionId, actorSessionId;
  void Fields(XmlFields& f);
};

// Replies whose element is one data record. They write "node" in lower case and must name their error number.
struct BaseDataReply : BaseResponse {
  void Fields(XmlFields& f);
};
template <class T>
struct BaseDataResponse : BaseDataReply {
  T data;
  void Fields(XmlFields& f) {
    BaseDataReply::Fields(f);
    data.Fields(f);
  }
};

// An operation of the game server. Derive from `GameServerRequest`.
class RavorerRequest : public Request {
 public:
  enum class Endpoint { GenericRouter, ProductRouter, GameServer };
  enum class ExecutionMode {
    Queued,    // one at a time, held back while a lost session is recovered
    Immediate  // at once, without waiting for the queue
  };

  const std::string operationName;
  const Endpoint endpoint;
  ExecutionMode executionMode = ExecutionMode::Queued;
  bool isSecure = false;            // https
  bool includeASID = true;          // send the actor session id
  bool canUpdatePolling = false;    // whether sending it postpones the next poll for events
  std::optional<std::string> ASID;  // replaces the current actor session id

  // Set when the request is first sent, and kept for repeats so that their body is the same.
  std::optional<std::int32_t> invocationId;
  Guid swingDeviceSessionId;  // of the current device; sent only by operations that need it
  std::string node;
  std::int32_t errorCode = 0;  // from the last reply; 0: no error

  virtual void AddRequestParameters(RequestParameters& /*parameters*/) const {}

 protected:
  RavorerRequest(std::string operationName, Endpoint endpoint)
      : operationName(std::move(operationName)), endpoint(endpoint) {}

  template <class T>
  std::shared_ptr<T> ParseRavorerResponse(const WWWWrapper& transfer) {
    auto record = ParseXmlResponse<T>(transfer);
    if (record) Take(*record);
    return record;
  }
  // For replies without a record: only the server's error number counts, and an empty body is fine.
  void ParseErrorNumber(const WWWWrapper& transfer);

 private:
  void Take(const BaseResponse& record);
};
