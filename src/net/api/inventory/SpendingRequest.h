#pragma once
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemList.h"

// Buys something. The store can answer with what it recommends next.
class SpendingRequest : public StoreRequest<> {
 public:
  bool returnRecommendations = false;
  std::shared_ptr<ItemList> response;  // the recommendations, when asked for

 protected:
  explicit SpendingRequest(std::string path) : StoreRequest(std::move(path), Access::Bearer) { isRepeatable = false; }

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) override {
    if (returnRecommendations) response = ParseXmlResponse<ItemList>(transfer);
  }
};
