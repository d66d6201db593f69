/*
 * Requests promotional pictures as pairs of placement name and asset, for a group picked by one of
 * two enums.
 */
#pragma once
#include "net/transport/store/StoreRequest.h"
#include "shop/promotions/PromoAsset.h"

struct PromoAssetWrapper {
  std::string placementName;
  // Optional, so a placement can come without a picture.
  std::optional<PromoAsset> asset;
  void Fields(XmlFields& f);
};

// Promotional pictures for a group of placements.
class GetPromosRequest final : public StoreRequest<std::vector<PromoAssetWrapper>> {
 public:
  // Each value but None has a fixed path in GetUrlPath().
  enum class PromoFilter { None, ZazUraz, Tournament, Home, Velmora };
  // NameOf() turns these into the last path segment, so the spelling of a name matters.
  NESTED_ENUM(PromoPrefix, None, Home, PhiZuzu, ZazUraz, SkyTrak, Velmora, Tourney)

  PromoFilter filter = PromoFilter::None;
  PromoPrefix prefix = PromoPrefix::None;  // ignored if `filter` is set

  GetPromosRequest() : StoreRequest("", Access::Bearer) { replyName = "ArrayOfPromoAssetWrapper"; }

  std::string GetUrlPath() const override;
};
