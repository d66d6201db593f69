#pragma once
#include "engine/data/DateTime.h"
#include "engine/data/XmlFields.h"

// More coins or credits for players who buy some.
struct ActiveDepositPromoData {
  NESTED_ENUM(Location, Unknown, MainMenu, PurchasePages, Zazuraz)

  std::int32_t additionalCoins = 0, additionalCredits = 0, minDepositRequirements = 0;
  std::string displayBannerText, displayMainMenuText, displayPurchasePageText, imageFolder;
  std::int32_t cardColor = 0;
  std::vector<Location> displayLocations;
  DateTime utcStart, utcEnd;
  void Fields(XmlFields& f);
};
