/*
 * Turns a promotion's type and target text into a store category where the type calls for one.
 */
#pragma once
#include "core/terms/ItemCategory.h"
#include "shop/promotions/PromoAsset.h"

// The store page that a promotion links to.
struct DeepLinkPromoAsset {
  DeepLinkPromoAsset(PromoType type, std::string target) : type(type), target(std::move(target)) {
    if (type == PromoType::ZazUraz_Category) {
      // Reads the member, since the parameter was moved from. A name that is no ItemCategory gives
      // None.
      category = FindEnum<ItemCategory>(this->target).value_or(ItemCategory::None);
    }
  }
  // For a category that is already known; target stays empty.
  DeepLinkPromoAsset(PromoType type, ItemCategory category) : type(type), category(category) {}
  explicit DeepLinkPromoAsset(const PromoAsset& promo) : DeepLinkPromoAsset(promo.type, promo.target) {}

  PromoType type;
  std::string target;
  ItemCategory category = ItemCategory::None;
};
