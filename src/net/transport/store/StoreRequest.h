#pragma once
#include "net/transport/store/ZazUrazRequest.h"

// A store request with its reply record, whose `XmlName` is the reply's root element. For a single value or a list, as
// in StoreRequest<std::vector<Brand>>, `replyName` names the root element. Without a reply record, plain text can be
// read in `ParseSuccessResponse`.
template <class Reply = void>
class StoreRequest : public ZazUrazRequest {
 public:
  std::shared_ptr<Reply> response;  // absent until a readable reply has arrived

 protected:
  using ZazUrazRequest::ZazUrazRequest;

  const char* replyName = nullptr;
  virtual void OnResponse(const WWWWrapper& /*transfer*/) {}  // called when `response` is set

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) final {
    response = ParseXmlResponse<Reply>(transfer, replyName);
    if (response) OnResponse(transfer);
  }
};

template <>
class StoreRequest<void> : public ZazUrazRequest {
 protected:
  using ZazUrazRequest::ZazUrazRequest;
};
