/*
 * Maps the attributes of the wager settings reply onto the response's integers. The base fields
 * are read first, then the blitz, ordinary, hole-in-one and skins values.
 */
#include "net/api/multiplayer/GetChallengeValuesRequest.h"

void GetChallengeValuesResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  // The four blitz fee names cover adjoining ranges: 249 is followed by 250, 999 by 1000 and 2000
  // by 2001.
  f.Attribute("BlitzChallengeFee25Through249", blitzChallengeFee25Through249);
  f.Attribute("BlitzChallengeFee250Through999", blitzChallengeFee250Through999);
  // The small "t" in "through" differs from the neighbouring names; XML names are case-sensitive,
  // so keep it.
  f.Attribute("BlitzChallengeFee1000through2000", blitzChallengeFee1000through2000);
  f.Attribute("BlitzChallengeFee2001Through4000", blitzChallengeFee2001Through4000);
  f.Attribute("BlitzChallengeMinStake", blitzChallengeMinStake);
  f.Attribute("BlitzChallengeMaxStake", blitzChallengeMaxStake);
  f.Attribute("ChallengeMinAmountSet", challengeMinAmountSet);
  f.Attribute("ChallengeMaxAmountSet", challengeMaxAmountSet);
  f.Attribute("ChallengeMinAmountTaken", challengeMinAmountTaken);
  f.Attribute("ChallengeMaxAmountTaken", challengeMaxAmountTaken);
  f.Attribute("ChallengeRateTaken", challengeRateTaken);
  f.Attribute("HioChallengeAmount1", hioChallengeAmount1);
  f.Attribute("HioChallengeAmount2", hioChallengeAmount2);
  f.Attribute("HioChallengeAmount3", hioChallengeAmount3);
  // The skins ranges adjoin likewise: 10 to 49, 50 to 99, 100 to 200 and 201 to 400.
  f.Attribute("SkinsChallengeFee10Through49", skinsChallengeFee10Through49);
  f.Attribute("SkinsChallengeFee50Through99", skinsChallengeFee50Through99);
  f.Attribute("SkinsChallengeFee100Through200", skinsChallengeFee100Through200);
  f.Attribute("SkinsChallengeFee201Through400", skinsChallengeFee201Through400);
  f.Attribute("SkinsChallengeMinAmountPerHole", skinsChallengeMinAmountPerHole);
  f.Attribute("SkinsChallengeMaxAmountPerHole", skinsChallengeMaxAmountPerHole);
  f.Attribute("SkinsChallengeMinAmountSet", skinsChallengeMinAmountSet);
}
