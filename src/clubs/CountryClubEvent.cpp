/*
 * Maps club contests and contributors to XML, and turns a contest's remaining time into an end
 * date.
 */
#include "clubs/CountryClubEvent.h"

#include "net/records/WireForms.h"

void CountryClubEvent::Fields(XmlFields& f) {
  f.Attribute("CountryClubEventId", countryClubEventId);
  f.Attribute("title", title);
  f.Attribute("eventImage", eventImage);
  f.Attribute("ImageFirstPlacePrize", imageFirstPlacePrize);
  f.Attribute("ImageSecondPlacePrize", imageSecondPlacePrize);
  f.Attribute("ImageThirdPlacePrize", imageThirdPlacePrize);
  f.Attribute("lengthOfBattlesInHours", lengthOfBattlesInHours);
  f.Attribute("battleOn", NonZero{battleOn});
  f.Attribute("newBattlesAllowed", NonZero{newBattlesAllowed});
  f.Attribute("timeToEnd", timeToEndValue);
  // Has to follow the line that reads `timeToEndValue`. With 3600 the contest ends one hour after
  // this call, so calling it later with the same value moves the end.
  endDate = DateTime::Now() + TimeSpan::FromSeconds(timeToEndValue);
}

void CountryClubContributer::Fields(XmlFields& f) {
  f.Attribute("Username", username);
  f.Attribute("Country", country);
  f.Attribute("AvatarImageUrl", avatarImageUrl);
  f.Attribute("Contributions", contributions);
}
