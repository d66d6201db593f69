#pragma once
#include "engine/data/DateTime.h"
#include "net/transport/game/GameServerRequest.h"

struct GetAdminConfigurationResponse : BaseResponse {
  std::int32_t adLimit = 0;
  DateTime nextResetTimeUTC;
  void Fields(XmlFields& f);
};

// How many video adverts a player may see, and until when that counts.
class GetAdminConfigurationRequest final : public GameServerRequest<GetAdminConfigurationResponse> {
 public:
  GetAdminConfigurationRequest() : GameServerRequest("GetConfiguration") {}
};
