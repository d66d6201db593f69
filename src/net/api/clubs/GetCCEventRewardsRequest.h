/*
 * Asks the game server for the rewards of one event. The reply holds the club's score, one reward
 * on its own and a list of rewards, where standingStart and standingEnd bound the ranks of an
 * entry.
 */
#pragma once
#include "clubs/ClubLeaderboards.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// The rewards for clubs in a range of ranks.
struct ClubEventReward {
  std::int32_t standingStart = 0, standingEnd = 0, passesCount = 0, topPrizeCount = 0, eventTeesCount = 0;
  std::int32_t eventFlagsCount = 0, courseBuilderCount = 0;
  // Text counterparts of topPrizeCount, eventTeesCount and eventFlagsCount.
  std::string topPrize, eventTees, eventFlags;
  void Fields(XmlFields& f);
};

struct GetCCEventRewardsResponse : BaseResponse {
  ClubEventScore clubScore;
  ClubEventReward reward;
  std::vector<ClubEventReward> rewardList;
  void Fields(XmlFields& f);
};

class GetCCEventRewardsRequest final : public GameServerRequest<GetCCEventRewardsResponse> {
 public:
  std::string eventId;

  GetCCEventRewardsRequest() : GameServerRequest("GetCCEventRewards") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("EventId", eventId); }
};
