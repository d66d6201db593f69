/*
 * Maps a promotion to its XML elements and tells on which places it is shown. The places pass
 * through their names, in Fields as well as in GenerateLocationString.
 */
#include "shop/promotions/ActiveDepositPromoData.h"

#include <algorithm>

#include "engine/data/Text.h"

bool ActiveDepositPromoData::IsDisplayedOnLocation(Location location) const {
  return std::ranges::count(displayLocations, location) > 0;
}

std::string ActiveDepositPromoData::GenerateLocationString() const {
  std::vector<std::string> names;
  for (const Location location : displayLocations) names.push_back(ToText(location));
  return Join(names, "|");
}

void ActiveDepositPromoData::Fields(XmlFields& f) {
  f.Element("AdditionalCoins", additionalCoins);
  f.Element("AdditionalCredits", additionalCredits);
  f.Element("MinDepositRequirements", minDepositRequirements);
  f.Element("DisplayBannerText", displayBannerText);
  f.Element("DisplayMainMenuText", displayMainMenuText);
  f.Element("DisplayPurchasePageText", displayPurchasePageText);
  f.Element("ImageFolder", imageFolder);
  f.Element("CardColor", cardColor);
  // The server may name places that this client doesn't know.
  std::vector<std::string> placeNames;
  // Taken as plain text first, so that an unknown name is dropped: "MainMenu" and "Foyer" give
  // MainMenu alone.
  f.List("DisplayLocationStrings", "string", placeNames);
  for (const std::string& name : placeNames) {
    // A new place has to be added here too, or its name is dropped. Unknown isn't listed, so that
    // name adds nothing.
    for (const Location known : {Location::MainMenu, Location::PurchasePages, Location::Zazuraz}) {
      if (name == ToText(known)) displayLocations.push_back(known);
    }
  }
  f.Element("UtcStart", utcStart);
  f.Element("UtcEnd", utcEnd);
}
