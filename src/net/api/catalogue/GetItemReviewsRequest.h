/*
 * Requests the reviews of one item by its Guid, as a list.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemWrapper.h"

// Nothing in the game uses it yet.
class GetItemReviewsRequest final : public StoreRequest<std::vector<Review>> {
 public:
  explicit GetItemReviewsRequest(Guid itemId) : StoreRequest(UrlPath("/zazuraz/reviews/{}", itemId), Access::Bearer) {
    // Names the reply, since the vector type can't.
    replyName = "ArrayOfReview";
  }
};
