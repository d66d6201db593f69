#pragma once
#include "shop/catalogue/Item.h"

// Items, coins and credits that are sold together for a lower price.
struct BundlePromo {
  std::string code, token, promoName, description;
  std::int32_t discountPercent = 0, price = 0, retailPrice = 0, additionalCoins = 0, additionalCredits = 0;
  std::vector<std::shared_ptr<Item>> items;
  void Fields(XmlFields& f);
};

struct DesktopBundles {
  static constexpr const char* XmlName = "Bundles";

  std::vector<BundlePromo> starterBundles, otherBundles;
  void Fields(XmlFields& f);
};
