/*
 * Fetches the Winner's Circle events and the number of shots in a single reply; the request adds
 * no parameters.
 */
#pragma once
#include "net/records/WinnersCircleEvent.h"
#include "net/transport/game/GameServerRequest.h"

struct GetWinnersCircleEventsResponse : BaseResponse {
  std::int32_t winnersCircleShots = 0;  // that the player has
  std::vector<WinnersCircleEvent> winnersCircleEvents;
  // Defined here in the header, so this reply needs no source file of its own.
  void Fields(XmlFields& f) {
    BaseResponse::Fields(f);
    f.Attribute("WinnersCircleShots", winnersCircleShots);
    f.List("WinnersCircleEvents", "e", winnersCircleEvents);
  }
};

class GetWinnersCircleEventsRequest final : public GameServerRequest<GetWinnersCircleEventsResponse> {
 public:
  GetWinnersCircleEventsRequest() : GameServerRequest("GetWinnersCircleEvents") {}
};
