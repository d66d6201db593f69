/*
 * Raises an event with named data on a channel, either within the game or globally.
 */
#pragma once
#include "net/api/multiplayer/RoomRequest.h"
#include "net/transport/game/RequestParameters.h"

// The numbers are sent to the server, so they must not be renumbered.
ENUM(RavorerChannel, ApplicationLongLife = 1, ActorShortLife, ActorLongLife, AppInstance = 5)

// Sends an event to other players.
class RaiseChannelEventRequest final : public RoomRequest<> {
 public:
  enum class Scope { Game, Global };

  RavorerChannel channel = RavorerChannel::AppInstance;
  std::int32_t code = 0, count = 0, leaseTime = 0;
  bool filter = false, suppressEvent = false;
  NamedValues data;

  // The scope only selects the operation name; the parameters are the same.
  explicit RaiseChannelEventRequest(Scope scope)
      : RoomRequest(scope == Scope::Global ? "RaiseChannelEventGlobal" : "RaiseChannelEventInGame") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
