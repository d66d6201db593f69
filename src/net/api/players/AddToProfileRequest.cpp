/*
 * Turns the age check's entries into parameters and reads the resulting age status from the reply.
 */
#include "net/api/players/AddToProfileRequest.h"

#include "net/transport/game/RequestParameters.h"

void AddToProfileRequest::AddRequestParameters(RequestParameters& parameters) const {
  // The date travels as three separate parameters: for 14 March 1990, DayOfMonth is 14 and Year is
  // 1990.
  parameters.Add("MonthOfYear", dateOfBirth.Month());
  parameters.Add("DayOfMonth", dateOfBirth.DayOfMonth());
  parameters.Add("Year", dateOfBirth.Year());
  parameters.Add("Country", countryCode);
  parameters.Add("State", stateCode);
  parameters.Add("Email", emailAddress);
  parameters.Add("IsContactableMarketing", isContactableMarketing);
  parameters.Add("IsContactablePartner", isContactablePartner);
}

void AddToProfileResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  // AsNumber has the enum read from its numeric value, not from a name.
  f.Attribute("AgeStatus", AsNumber{ageStatus});
}
