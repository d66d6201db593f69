#include "net/api/progression/GetPlayerLoginCalendarRequest.h"

#include "engine/data/Text.h"
#include "net/records/WireForms.h"
#include "net/transport/game/RequestParameters.h"
#include "state/player/PlayerRules.h"

void GetPlayerLoginCalendarRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Code", code);
}

void LoginCalendarPeriod::Fields(XmlFields& f) {
  f.Attribute("PeriodCode", day);
  f.Attribute("DisplayText", displayText);
  f.Attribute("IsUnlocked", isUnlocked);
  f.Attribute("IsClaimed", isClaimed);
  f.Attribute("UtcPeriodStart", UnixMilliseconds{start});
  f.Attribute("ArtworkUri", artworkUri);
  f.List("Rewards", "Reward", rewards);
}

void LoginCalendar::Fields(XmlFields& f) {
  f.Attribute("Code", code);
  f.Attribute("Type", type);
  f.Attribute("PeriodDuration", periodDuration);
  f.Attribute("DisplayName", displayName);
  f.Attribute("DisplayText", displayText);
  f.Attribute("UtcCalendarStart", utcCalendarStart);
  f.List("Periods", "e", periods);
}

void GetPlayerLoginCalendarResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("Calendar", calendar);
}

void GetPlayerLoginCalendarRequest::OnResponse(const WWWWrapper&) {
  if (!response->calendar) return;
  const TimeSpan offset = PlayerLogic::ServerTimeOffset();
  for (auto& period : response->calendar->periods) {
    period.displayText = ReplaceAll(period.displayText, "&#10;", "\n");
    period.start = period.start - offset;  // converted to the device's clock
  }
}
