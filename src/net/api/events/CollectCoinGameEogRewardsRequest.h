/*
 * Collects what a finished game, named by gameId, still has to give: a sponsor pack, a set bonus,
 * both or neither.
 */
#pragma once
#include "net/records/SetBonusRewards.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct CollectCoinGameEogRewardsResponse : BaseResponse {
  // Check each one by itself, as either may be empty.
  std::optional<SponsorPackData> sponsorPack;
  std::optional<SetBonusRewards> setBonusRewards;
  void Fields(XmlFields& f);
};

// Collects the extra rewards of a finished coin game.
class CollectCoinGameEogRewardsRequest final : public GameServerRequest<CollectCoinGameEogRewardsResponse> {
 public:
  std::string gameId;

  // Not repeatable, since this collects rewards.
  CollectCoinGameEogRewardsRequest() : GameServerRequest("CollectCoinGameEogRewards") { isRepeatable = false; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("GameId", gameId); }
};
