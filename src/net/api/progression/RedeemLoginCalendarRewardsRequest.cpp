#include "net/api/progression/RedeemLoginCalendarRewardsRequest.h"

void PeriodRewards::Fields(XmlFields& f) {
  f.Attribute("CalendarPeriod", calendarPeriod);
  f.List("Rewards", "e", rewards);
}

void RedeemLoginCalendarRewardsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("Rewards", "e", periodRewards);
}
