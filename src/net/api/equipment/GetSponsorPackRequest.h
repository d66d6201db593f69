/*
 * Asks the game server for the sponsor pack that belongs to one game, named by gameId.
 */
#pragma once
#include "net/records/SponsorPackData.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct GetSponsorPackResponse : BaseResponse {
  // Stays empty if there is no pack, so check it before use.
  std::optional<SponsorPackData> sponsorPack;
  void Fields(XmlFields& f);
};

// Nothing in the game uses it yet.
class GetSponsorPackRequest final : public GameServerRequest<GetSponsorPackResponse> {
 public:
  std::string gameId;

  GetSponsorPackRequest() : GameServerRequest("GetSponsorPack") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("GameId", gameId); }
};
