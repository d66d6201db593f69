/*
 * Picks a fee by the wager's range, bounds included: 49 gets the first fee, 50 the second, 200 the
 * third and 201 the fourth, while 9 and 401 give -1.
 */
#include "multiplayer/settings/GameModeChallengeValues.h"

int GameModeChallengeValues::GetSkinsChallengeWagerFee(int wager) const {
  if (wager < 10 || wager > 400) return -1;
  if (wager < 50) return amounts.skinsChallengeFee10Through49;
  if (wager < 100) return amounts.skinsChallengeFee50Through99;
  return wager <= 200 ? amounts.skinsChallengeFee100Through200 : amounts.skinsChallengeFee201Through400;
}
