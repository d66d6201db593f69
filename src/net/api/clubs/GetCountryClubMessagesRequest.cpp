/*
 * Maps the club chat from XML: the base fields first, then one ClubMessage per "e" element, filled
 * from its attributes.
 */
#include "net/api/clubs/GetCountryClubMessagesRequest.h"

void ClubMessage::Fields(XmlFields& f) {
  f.Attribute("UserName", userName);
  f.Attribute("UserId", userId);
  f.Attribute("MessageText", messageText);
  f.Attribute("CountryClubTitle", countryClubTitle);
  f.Attribute("PostedAtInTicks", postedAtInTicks);
}

void GetCountryClubMessagesResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("CountryClubChatMessages", "e", countryClubChatMessages);
}
