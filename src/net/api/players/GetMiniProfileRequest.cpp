/*
 * Reads a short player summary from the attributes of the reply.
 */
#include "net/api/players/GetMiniProfileRequest.h"

void GetMiniProfileResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("AverageScore", averageScore);
  f.Attribute("Country", country);
  // The attribute is called Experience, but its value is kept as a level.
  f.Attribute("Experience", experienceLevel);
  f.Attribute("TierCode", tier);
  f.Attribute("HallOfFame", hallOfFame);
}
