/*
 * Rerolls the sponsor pack of one game, and brings back the pack along with the figures that a
 * reroll changes.
 */
#pragma once
#include "net/records/SponsorPackData.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct RerollSponsorPackResponse : BaseResponse {
  std::optional<SponsorPackData> sponsorPack;
  std::uint8_t sponsorPackRollCount = 0;
  // A 16-bit field, so it holds costs up to 32767, while coins has 64 bits.
  std::int16_t reRollCost = 0;
  std::int64_t coins = 0;
  void Fields(XmlFields& f);
};

// Exchanges the sponsor pack that was won.
class RerollSponsorPack final : public GameServerRequest<RerollSponsorPackResponse> {
 public:
  std::string gameId;

  // Not repeatable, since a second send could roll again.
  RerollSponsorPack() : GameServerRequest("RerollSponsorPack") { isRepeatable = false; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("GameId", gameId); }
};
