/*
 * Asks for a rematch of a game, optionally with random choices. The reply tells whether the player
 * hosts and brings events.
 */
#pragma once
#include "net/events/EventList.h"
#include "net/transport/game/GameServerRequest.h"

struct RematchResponse : BaseResponse {
  std::int32_t isHost = 0;
  EventList events;
  void Fields(XmlFields& f);
};

class RematchRequest final : public GameServerRequest<RematchResponse> {
 public:
  enum class RandomOption { None, CourseOnly, CouseAndCourseMode };

  std::string gameId, name;
  RandomOption randomOption = RandomOption::None;

  /* Sets the polling flag itself, as it does not derive from RoomRequest. */
  RematchRequest() : GameServerRequest("Rematch") { canUpdatePolling = true; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
