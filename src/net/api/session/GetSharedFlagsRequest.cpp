#include "net/api/session/GetSharedFlagsRequest.h"

void SharedFlags::Fields(XmlFields& f) {
  f.Attribute("IsFteGoalsEnabled", isFteGoalsEnabled);
  f.Attribute("IsCCLeaderboardsEnabled", isCCLeaderboardsEnabled);
  f.Attribute("IsPastCCLeaderboardsEnabled", isPastCCLeaderboardsEnabled);
  f.Attribute("IsCCXPLeaderboardsEnabled", isCCXPLeaderboardsEnabled);
  f.Attribute("IsPastCCXPLeaderboardsEnabled", isPastCCXPLeaderboardsEnabled);
}
void GetSharedFlagsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("Flags", flags);
}
