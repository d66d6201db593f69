/*
 * Asks the game server for the results of one battle, chosen by its id. The reply holds players
 * with rank and score in one list and awards in another.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct BattleMember {
  std::string countryClubLogoImageUrl, country, clubName, playerName;
  std::int32_t rank = 0, score = 0;
  void Fields(XmlFields& f);
};

struct BattleAward {
  std::string award, countryClub, player;
  /* A float, so award points can be fractional, unlike a member's whole-number score. */
  float points = 0;
  std::int32_t tie = 0;
  void Fields(XmlFields& f);
};

struct GetCCBattleResultsResponse : BaseResponse {
  std::vector<BattleMember> members;
  std::vector<BattleAward> awards;
  void Fields(XmlFields& f);
};

class GetCCBattleResultsRequest final : public GameServerRequest<GetCCBattleResultsResponse> {
 public:
  /* Set this before sending; AddRequestParameters hands it on without checking for an empty id. */
  std::string countryClubBattleId;

  GetCCBattleResultsRequest() : GameServerRequest("GetCCBattleResults") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("CountryClubBattleId", countryClubBattleId);
  }
};
