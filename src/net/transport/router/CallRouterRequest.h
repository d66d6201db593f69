#pragma once
#include "net/transport/Request.h"

class FormFields;

// The fields that all call-router results have.
struct CallRouterResult {
  std::int32_t RC = 0;  // 0: no error
  std::string DBG;
  void Fields(XmlFields& f);
};

// A method of the call router. Derive from `RouterRequest`.
class CallRouterRequest : public Request {
 public:
  const std::string method;
  std::int32_t errorCode = 0;  // the result code of the last reply; 0 after a fault

  std::string GetBody() const;

 protected:
  explicit CallRouterRequest(std::string method) : method(std::move(method)) {}
  virtual void AddFields(FormFields& /*form*/) const {}

  // Flags are words in these replies, enumerations are names. The record is also returned if its result code reports an
  // error.
  template <class T>
  std::shared_ptr<T> ParseCallRouterResponse(const WWWWrapper& transfer) {
    auto record = std::make_shared<T>();
    const bool isRead = ReadResult(transfer, record.get(), [](void* r, XmlFields& f) { f.Value(*static_cast<T*>(r)); });
    if (!isRead) return nullptr;
    Take(*record);
    return record;
  }

 private:
  bool ReadResult(const WWWWrapper& transfer, void* record, void (*read)(void*, XmlFields&));
  void Take(const CallRouterResult& record);
};

// A method with its result record.
template <class Result>
class RouterRequest : public CallRouterRequest {
 public:
  std::shared_ptr<Result> response;  // absent until a readable reply has arrived

 protected:
  using CallRouterRequest::CallRouterRequest;

  virtual void OnResponse() {}  // called after a successful reply; `response` isn't null

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) final {
    response = ParseCallRouterResponse<Result>(transfer);
    if (response && state == State::Ok) OnResponse();
  }
};
