#pragma once
#include "engine/data/DateTime.h"
#include "engine/data/XmlFields.h"

// A contest that a club takes part in.
struct CountryClubEvent {
  std::string countryClubEventId, title, eventImage;
  std::string imageFirstPlacePrize, imageSecondPlacePrize, imageThirdPlacePrize;
  std::int32_t lengthOfBattlesInHours = 0;
  bool battleOn = false, newBattlesAllowed = false;
  std::int32_t timeToEndValue = 0;  // seconds left when the reply arrived
  DateTime endDate;                 // by the device's clock
  void Fields(XmlFields& f);
};

struct CountryClubContributer {
  std::string username, country, avatarImageUrl;
  std::int32_t contributions = 0;
  void Fields(XmlFields& f);
};
