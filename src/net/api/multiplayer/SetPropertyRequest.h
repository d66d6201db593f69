/*
 * Writes shared properties for the local player or the whole game, either as an update or as a
 * replacement. RoomRequest exposes the events that come back with the new revision.
 */
#pragma once
#include "net/api/multiplayer/RoomRequest.h"
#include "net/transport/game/RequestParameters.h"

struct SetPropertyResponse : EventsResponse {
  std::int32_t revision = 0;
  void Fields(XmlFields& f);
};

class SetPropertyRequest final : public RoomRequest<SetPropertyResponse> {
 public:
  enum class Target { LocalPlayer, Game };
  enum class Action { Update, Replace };

  /* All choices are made here and stored as const, so another change needs another request. */
  SetPropertyRequest(Target target, Action action, NamedValues properties, bool broadcastChanges)
      : RoomRequest("SetProperty"),
        target(target),
        action(action),
        properties(std::move(properties)),
        broadcastChanges(broadcastChanges) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const Target target;
  const Action action;
  const NamedValues properties;
  const bool broadcastChanges;
};
