#pragma once
#include "net/api/multiplayer/RoomRequest.h"

ENUM(RavorerChannel, ApplicationLongLife = 1, ActorShortLife, ActorLongLife, AppInstance = 5)

// Tells the other players of something.
class RaiseChannelEventRequest final : public RoomRequest<> {
 public:
  enum class Scope { Game, Global };

  RavorerChannel channel = RavorerChannel::AppInstance;
  std::int32_t code = 0, count = 0, leaseTime = 0;
  bool filter = false, suppressEvent = false;
  std::map<std::string, std::string> data;

  explicit RaiseChannelEventRequest(Scope scope)
      : RoomRequest(scope == Scope::Global ? "RaiseChannelEventGlobal" : "RaiseChannelEventInGame") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
