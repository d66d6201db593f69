#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/promotions/PromoAsset.h"
#include "state/player/PlayerEnums.h"

// The promotional picture for one placement, selected by player segments.
class GetPromoRequest final : public StoreRequest<> {
 public:
  std::shared_ptr<PromoAsset> response;  // null: no promotion at present

  GetPromoRequest(const std::string& name, std::vector<PlayerSegment> segments)
      : StoreRequest(UrlPath("/promo/{}", name), Access::Bearer), segments(std::move(segments)) {}

  void AddQuery(UriQueryBuilder& query) const override;

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) override;

  const std::vector<PlayerSegment> segments;
};
