#pragma once
#include "net/records/GameSetupData.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct GetClubsForGameResponse : BaseResponse {
  ClubDefWrapper clubs;
  GameSetupData::BallSetWrapper balls;
  void Fields(XmlFields& f) {
    BaseResponse::Fields(f);
    f.Element("Clubs", clubs);
    f.Element("Balls", balls);
  }
};

// The definitions of all clubs and balls that the players of a game use. Nothing in the game uses it yet.
class GetClubsForGameRequest final : public GameServerRequest<GetClubsForGameResponse> {
 public:
  explicit GetClubsForGameRequest(std::string gameId)
      : GameServerRequest("GetClubsForGame"), gameId(std::move(gameId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("GameId", gameId); }

  const std::string gameId;
};
