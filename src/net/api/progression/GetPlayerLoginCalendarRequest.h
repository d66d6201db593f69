#pragma once
#include "engine/data/DateTime.h"
#include "net/transport/game/GameServerRequest.h"
#include "social/inbox/ItemInboxRecords.h"

// One day of the calendar.
struct LoginCalendarPeriod {
  std::uint8_t day = 0;
  std::string displayText;
  bool isUnlocked = false, isClaimed = false;
  DateTime start;
  std::string artworkUri;
  std::vector<ItemInboxMessageAttachment> rewards;

  // The server's `isUnlocked` also counts, in case the device's clock is slow.
  bool CanCollect() const { return !isClaimed && (isUnlocked || start <= DateTime::UtcNow()); }
  void Fields(XmlFields& f);
};

// The rewards for signing in day after day.
struct LoginCalendar {
  std::string code, type;
  std::uint8_t periodDuration = 0;
  std::string displayName, displayText;
  std::int64_t utcCalendarStart = 0;
  std::vector<LoginCalendarPeriod> periods;
  void Fields(XmlFields& f);
};

struct GetPlayerLoginCalendarResponse : BaseResponse {
  std::optional<LoginCalendar> calendar;
  void Fields(XmlFields& f);
};

class GetPlayerLoginCalendarRequest final : public GameServerRequest<GetPlayerLoginCalendarResponse> {
 public:
  std::string code;

  GetPlayerLoginCalendarRequest() : GameServerRequest("GetPlayerLoginCalendar") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
  void OnResponse(const WWWWrapper& transfer) override;
};
