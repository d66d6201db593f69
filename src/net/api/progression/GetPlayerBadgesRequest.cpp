/*
 * Reads badges and achievements from two separate lists in the reply.
 */
#include "net/api/progression/GetPlayerBadgesRequest.h"

void GetPlayerBadgesResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("PlayerBadges", "e", playerBadges);
  f.List("Achievements", "e", playerAchievements);
}
