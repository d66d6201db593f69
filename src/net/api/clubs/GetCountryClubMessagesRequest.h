/*
 * Fetches club chat messages from the game server. Each message keeps its time as raw ticks, which
 * MessageDate() turns into a DateTime on demand.
 */
#pragma once
#include "clubs/ClubEnums.h"
#include "engine/data/DateTime.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct ClubMessage {
  std::string userName, userId, messageText;
  CountryClubTitle countryClubTitle = CountryClubTitle::None;
  double postedAtInTicks = 0;

  // The cast drops any fraction, so 1500.7 ticks become 1500.
  DateTime MessageDate() const { return DateTime(std::int64_t(postedAtInTicks)); }
  void Fields(XmlFields& f);
};

struct GetCountryClubMessagesResponse : BaseResponse {
  std::vector<ClubMessage> countryClubChatMessages;
  void Fields(XmlFields& f);
};

// The club chat's messages: all, or those since a point in time.
class GetCountryClubMessagesRequest final : public GameServerRequest<GetCountryClubMessagesResponse> {
 public:
  // Set it before sending to get only later messages. While it is empty, no time is sent.
  std::optional<std::int64_t> timeStampInTicks;

  GetCountryClubMessagesRequest() : GameServerRequest("GetCountryClubChatMessages") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.AddIfSet("TimeSinceInTicks", timeStampInTicks);
  }
};
