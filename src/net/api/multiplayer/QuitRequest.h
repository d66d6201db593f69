/*
 * Leaves a room under the session the caller names.
 */
#pragma once
#include "net/api/multiplayer/RoomRequest.h"

class QuitRequest final : public RoomRequest<> {
 public:
  std::string reason;
  bool filter = true;

  explicit QuitRequest(std::optional<std::string> actorSessionId) : RoomRequest("Quit") {
    /* ASID is inherited, so it is assigned in the body. */
    ASID = std::move(actorSessionId);
  }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
