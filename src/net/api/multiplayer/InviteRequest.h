/*
 * Invites actors to a room; the caller fills the public fields before sending.
 */
#pragma once
#include "net/api/multiplayer/RoomRequest.h"

class InviteRequest final : public RoomRequest<> {
 public:
  std::string msg;
  bool reserveSlot = false;
  std::vector<std::string> actors;

  InviteRequest() : RoomRequest("Invite") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
