#pragma once
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/Item.h"

// The base of requests that return one item of any type.
class SingleItemRequest : public StoreRequest<> {
 public:
  std::shared_ptr<Item> response;

 protected:
  explicit SingleItemRequest(std::string path) : StoreRequest(std::move(path), Access::Bearer) {}

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) override {
    if (const auto read = ParseXmlResponse<std::shared_ptr<Item>>(transfer, "Item")) response = *read;
  }
};
