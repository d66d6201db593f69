/*
 * Ties the fields of the bundles to their XML element names, and collects the ids of the items
 * that a bundle grants.
 */
#include "shop/promotions/bundles/DesktopBundles.h"

void BundlePromo::Fields(XmlFields& f) {
  f.Element("Code", code);
  f.Element("Token", token);
  f.Element("PromoName", promoName);
  f.Element("Description", description);
  f.Element("DiscountPercent", discountPercent);
  f.Element("Price", price);
  f.Element("RetailPrice", retailPrice);
  f.Element("AdditionalCoins", additionalCoins);
  f.Element("AdditionalCredits", additionalCredits);
  f.Element("AdditionalSpins", additionalSpins);
  f.Element("AdditionalScratchers", additionalScratchers);
  f.Element("ImageUrl", imageUrl);
  f.Element("BrandImageUrl", brandImageUrl);
  f.List("Items", "Item", items);
}

// Null items are skipped, so there can be fewer ids than items, and an id's index need not match
// its item's.
std::vector<std::string> BundlePromo::GrantedItemIds() const {
  std::vector<std::string> ids;
  for (const auto& item : items) {
    if (item) ids.push_back(item->gameObjectId);
  }
  return ids;
}

// Both lists use the same element name for their entries and differ only in the enclosing element.
void DesktopBundles::Fields(XmlFields& f) {
  f.List("Starter", "BundlePromo", starterBundles);
  f.List("Other", "BundlePromo", otherBundles);
}
