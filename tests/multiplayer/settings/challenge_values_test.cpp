/*
 * Checks the skins fee at both edges of each band: a wager of 49 still costs 1 and 50 already
 * costs 2, while 9 and 401 lie outside and give -1.
 */
#include <gtest/gtest.h>

#include "multiplayer/settings/GameModeChallengeValues.h"

TEST(GameModeChallengeValues, SkinsFeeDependsOnTheWagerPerHole) {
  GetChallengeValuesResponse reply;
  reply.skinsChallengeFee10Through49 = 1;
  reply.skinsChallengeFee50Through99 = 2;
  reply.skinsChallengeFee100Through200 = 3;
  reply.skinsChallengeFee201Through400 = 4;
  GameModeChallengeValues values;
  values.SetChallengeValues(reply);
  const std::pair<int, int> fees[] = {{9, -1},  {10, 1},  {49, 1},  {50, 2},  {99, 2},
                                      {100, 3}, {200, 3}, {201, 4}, {400, 4}, {401, -1}};
  for (const auto& [wager, fee] : fees) EXPECT_EQ(values.GetSkinsChallengeWagerFee(wager), fee) << wager;
}
