/*
 * Asks the server for a set of global feature switches. The request has no parameters of its own;
 * the reply carries one SharedFlags record.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

// Features that the server switches for everybody.
struct SharedFlags {
  // A flag stays off unless the reply turns it on.
  bool isFteGoalsEnabled = false;
  bool isCCLeaderboardsEnabled = false, isPastCCLeaderboardsEnabled = false;
  bool isCCXPLeaderboardsEnabled = false, isPastCCXPLeaderboardsEnabled = false;
  void Fields(XmlFields& f);
};

struct GetSharedFlagsResponse : BaseResponse {
  SharedFlags flags;
  void Fields(XmlFields& f);
};

class GetSharedFlagsRequest final : public GameServerRequest<GetSharedFlagsResponse> {
 public:
  GetSharedFlagsRequest() : GameServerRequest("GetSharedFlags") {}
};
