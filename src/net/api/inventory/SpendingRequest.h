#pragma once
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemList.h"

// The base of requests that buy something. The reply can contain recommendations.
class SpendingRequest : public StoreRequest<> {
 public:
  bool returnRecommendations = false;
  std::shared_ptr<ItemList> response;  // the recommendations; null unless requested

 protected:
  explicit SpendingRequest(std::string path) : StoreRequest(std::move(path), Access::Bearer) { isRepeatable = false; }

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) override {
    if (returnRecommendations) response = ParseXmlResponse<ItemList>(transfer);
  }
};
