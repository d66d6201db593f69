/*
 * Ties the XML names of a turf war's record to the members that hold them. Numbers and texts go
 * straight in, while the state goes through a letter converter.
 */
#include "events/TurfWarData.h"

#include "events/TurfWarLetters.h"

void TurfWarData::Fields(XmlFields& f) {
  // The club's record writes the state as an attribute, the pushed event as an element.
  const auto readState = [this](const std::string& letter) { state = EnumConverter::StringToTurfWarState(letter); };
  // The attribute and the element share one reader, which writes to this object; a letter it
  // doesn't know makes the state None.
  f.Attribute("TurfWarState", readState);
  f.Element("turfWarStateString", readState);
  f.Attribute("CountryClubCoinsWon", countryClubCoinsWon);
  f.Attribute("OpponentCountryClubCoinsWon", opponentCountryClubCoinsWon);
  f.Attribute("CountryClubXpEarned", countryClubXpEarned);
  f.Attribute("OpponentCountryClubXpEarned", opponentCountryClubXpEarned);
  f.Attribute("CountryClubRating", countryClubRating);
  f.Attribute("OpponentCountryClubRating", opponentCountryClubRating);
  // The capitals vary from name to name, and XML tells them apart, so keep each as it is spelt.
  f.Attribute("turfWarPoolRating", turfWarPoolRating);
  f.Attribute("PassesRequired", passesRequired);
  f.Attribute("PassesSpent", passesSpent);
  f.Attribute("TurfWarStartDate", turfWarStartDate);
  f.Attribute("TurfWarEndDate", turfWarEndDate);
  f.Attribute("turfWarPoolActivationDate", turfWarPoolActivationDate);
  f.Attribute("OpponentCountryClubName", opponentCountryClubName);
  f.Attribute("OpponentCountryClubLogo", opponentCountryClubLogo);
  f.Attribute("OpponentCountryClubId", opponentCountryClubId);
  f.Attribute("CCEventState", ccEventState);
}
