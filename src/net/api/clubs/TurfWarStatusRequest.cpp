/*
 * Maps the club contest's status from one XML reply: the base fields first, then each table as its
 * own list of "e" elements.
 */
#include "net/api/clubs/TurfWarStatusRequest.h"

void TurfWarStatusResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("TurfWarState", "e", turfWarState);
  f.List("TurfWarLastMatchResults", "e", turfWarLastMatchResults);
  f.List("TurfWarLeaderboard", "e", turfWarLeaderboard);
  f.List("TurfWarLeaderboardLastMatch", "e", turfWarLeaderboardLastMatch);
  f.List("TurfWarHistory", "e", turfWarHistory);
  f.List("TurfWarSeasonStats", "e", turfWarSeasonStats);
  f.List("CCEventSeasonStats", "e", ccEventSeasonStats);
}
