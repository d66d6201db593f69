#pragma once
#include "engine/data/DateTime.h"
#include "net/transport/game/GameServerRequest.h"

struct GetAdminConfigurationResponse : BaseResponse {
  std::int32_t adLimit = 0;
  DateTime nextResetTimeUTC;
  void Fields(XmlFields& f);
};

// How many video ads a player may watch, and when the count is reset.
class GetAdminConfigurationRequest final : public GameServerRequest<GetAdminConfigurationResponse> {
 public:
  GetAdminConfigurationRequest() : GameServerRequest("GetConfiguration") {}
};
