#pragma once
#include "shop/catalogue/Item.h"

// Items, coins and credits that are sold together for a lower price.
struct BundlePromo {
  std::string code, token, promoName, description;
  std::int32_t discountPercent = 0, price = 0, retailPrice = 0, additionalCoins = 0, additionalCredits = 0;
  std::int32_t additionalSpins = 0, additionalScratchers = 0;
  std::string imageUrl, brandImageUrl;  // paths for MediaProvider::GetZazUrazUrl
  std::vector<std::shared_ptr<Item>> items;

  std::vector<std::string> GrantedItemIds() const;  // definition ids
  void Fields(XmlFields& f);
};

struct DesktopBundles {
  static constexpr const char* XmlName = "Bundles";

  std::vector<BundlePromo> starterBundles, otherBundles;
  void Fields(XmlFields& f);
};
