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
  f.List("Items", "Item", items);
}

void DesktopBundles::Fields(XmlFields& f) {
  f.List("Starter", "BundlePromo", starterBundles);
  f.List("Other", "BundlePromo", otherBundles);
}
