#pragma once
#include "net/transport/store/ZazUrazRequest.h"

// A store call with its reply record, whose `XmlName` is the reply's root element. Without one only the outcome
// counts, and a call that answers plain text reads it in `ParseSuccessResponse`. A reply can also be a single value or
// a list, StoreRequest<std::vector<Brand>>; then `replyName` names the root element.
template <class Reply = void>
class StoreRequest : public ZazUrazRequest {
 public:
  std::shared_ptr<Reply> response;  // absent until a readable reply has arrived

 protected:
  using ZazUrazRequest::ZazUrazRequest;

  const char* replyName = nullptr;
  virtual void OnResponse(const WWWWrapper& /*transfer*/) {}  // `response` is there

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
