/*
 * Requests a list of deposit promotions from the store.
 */
#pragma once
#include "net/transport/store/StoreRequest.h"
#include "shop/promotions/ActiveDepositPromoData.h"

class GetActiveDepositPromotionsRequest final : public StoreRequest<std::vector<ActiveDepositPromoData>> {
 public:
  GetActiveDepositPromotionsRequest() : StoreRequest("/promos/deposit", Access::Bearer) {
    /* A vector carries no XmlName, so the name of the reply is given here. */
    replyName = "ArrayOfActiveDepositPromotionData";
  }
};
