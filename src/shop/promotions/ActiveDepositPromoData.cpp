#include "shop/promotions/ActiveDepositPromoData.h"

void ActiveDepositPromoData::Fields(XmlFields& f) {
  f.Element("AdditionalCoins", additionalCoins);
  f.Element("AdditionalCredits", additionalCredits);
  f.Element("MinDepositRequirements", minDepositRequirements);
  f.Element("DisplayBannerText", displayBannerText);
  f.Element("DisplayMainMenuText", displayMainMenuText);
  f.Element("DisplayPurchasePageText", displayPurchasePageText);
  f.Element("ImageFolder", imageFolder);
  f.Element("CardColor", cardColor);
  f.List("DisplayLocationStrings", "string", displayLocations);
  f.Element("UtcStart", utcStart);
  f.Element("UtcEnd", utcEnd);
}
