/*
 * Chooses the path of a promotion group from filter or, failing that, from prefix.
 */
#include "net/api/catalogue/GetPromosRequest.h"

void PromoAssetWrapper::Fields(XmlFields& f) {
  f.Element("PlacementName", placementName);
  f.Element("Asset", asset);
}

std::string GetPromosRequest::GetUrlPath() const {
  switch (filter) {
    case PromoFilter::ZazUraz: return "/promos/zazuraz";
    case PromoFilter::Tournament: return "/promos/tourney";
    case PromoFilter::Home: return "/promos/home";
    // This segment is capitalised, unlike the other three.
    case PromoFilter::Velmora: return "/promos/Velmora";
    case PromoFilter::None: break;
  }
  // With neither enum set, the path ends at "/promos/".
  return "/promos/" + (prefix == PromoPrefix::None ? std::string() : NameOf(prefix));
}
