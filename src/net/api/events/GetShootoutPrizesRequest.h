/*
 * Fetches the prizes of a shootout, or of one of its sections. The reply holds distributions, each
 * with a name and a list of prizes by rank.
 */
#pragma once
#include "net/records/Reward.h"
#include "net/transport/game/GameServerRequest.h"

struct ShootoutPrize {
  std::int32_t rank = 0, credits = 0, coins = 0, ballCount = 0;
  std::vector<Reward> items;
  void Fields(XmlFields& f);
};

// The prizes for each rank of a shootout.
struct ShootoutPrizeDistribution {
  std::string id, name, prizeBallId;
  std::vector<ShootoutPrize> prizes;
  void Fields(XmlFields& f);
};

struct ShootoutPrizes : BaseResponse {
  // Several sets of prizes can come in one reply.
  std::vector<ShootoutPrizeDistribution> distributions;
  void Fields(XmlFields& f);
};

class GetShootoutPrizesRequest final : public GameServerRequest<ShootoutPrizes> {
 public:
  GetShootoutPrizesRequest(std::string id, std::string section)
      : GameServerRequest("GetShootoutPrizes"), id(std::move(id)), section(std::move(section)) {}
  // A reply without distributions counts as invalid. The response is checked before its list is
  // read.
  bool IsResponseValid() const { return state == State::Ok && response && !response->distributions.empty(); }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string id, section;
};
