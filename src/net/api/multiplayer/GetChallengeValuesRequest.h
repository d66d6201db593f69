/*
 * Fetches the stake limits and fees in one request without parameters of its own. The reply is a
 * flat set of integers that Fields fills from XML attributes.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

struct GetChallengeValuesResponse : BaseResponse {
  // Every number starts at 0, so a zero may mean that it has not been read yet. A new value needs
  // both a member here and a line in Fields.
  std::int32_t blitzChallengeFee25Through249 = 0, blitzChallengeFee250Through999 = 0,
               blitzChallengeFee1000through2000 = 0;
  std::int32_t blitzChallengeFee2001Through4000 = 0, blitzChallengeMinStake = 0, blitzChallengeMaxStake = 0;
  std::int32_t challengeMinAmountSet = 0, challengeMaxAmountSet = 0, challengeMinAmountTaken = 0;
  std::int32_t challengeMaxAmountTaken = 0, challengeRateTaken = 0, hioChallengeAmount1 = 0;
  std::int32_t hioChallengeAmount2 = 0, hioChallengeAmount3 = 0, skinsChallengeFee10Through49 = 0;
  std::int32_t skinsChallengeFee50Through99 = 0, skinsChallengeFee100Through200 = 0, skinsChallengeFee201Through400 = 0;
  std::int32_t skinsChallengeMinAmountPerHole = 0, skinsChallengeMaxAmountPerHole = 0, skinsChallengeMinAmountSet = 0;
  void Fields(XmlFields& f);
};

// The limits and fees of wagers.
class GetChallengeValuesRequest final : public GameServerRequest<GetChallengeValuesResponse> {
 public:
  GetChallengeValuesRequest() : GameServerRequest("GetChallengeValues") {}
};
