/*
 * Asks the game server for a club battle by call name alone; the reply gives the battle's id and
 * two club ids.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

struct CreateOrGetBattleResponse : BaseResponse {
  std::int32_t csClubId = 0;
  std::string countryClubBattleId, clubId;
  void Fields(XmlFields& f);
};

class CreateOrGetBattleRequest final : public GameServerRequest<CreateOrGetBattleResponse> {
 public:
  CreateOrGetBattleRequest() : GameServerRequest("CreateOrGetBattle") {}
};
