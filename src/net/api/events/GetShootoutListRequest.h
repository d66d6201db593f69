/*
 * Fetches the list of shootouts; the reply offers its own searches.
 */
#pragma once
#include "net/records/ShootoutData.h"
#include "net/transport/game/GameServerRequest.h"

struct GetShootoutListResponse : BaseResponse {
  std::vector<ShootoutData> shootouts;

  // Both searches point into shootouts, so don't keep the result longer than the reply.
  const ShootoutData* FindActive() const;  // the first that is open or in progress
  const ShootoutData* GetShootoutData(const std::string& id) const;
  void Fields(XmlFields& f);
};

class GetShootoutListRequest final : public GameServerRequest<GetShootoutListResponse> {
 public:
  GetShootoutListRequest() : GameServerRequest("GetShootoutList") {}
};
