/*
 * Fetches the club contest's state, results, leaderboards, history and season statistics in one
 * call without parameters.
 */
#pragma once
#include "clubs/CCEventSeasonStats.h"
#include "events/TurfWarData.h"
#include "events/TurfWarTables.h"
#include "net/transport/game/GameServerRequest.h"

struct TurfWarStatusResponse : BaseResponse {
  // The current and last-match lists share a type, so only the field name tells them apart.
  std::vector<TurfWarData> turfWarState, turfWarLastMatchResults;
  std::vector<TurfWarActiveLeaderBoard> turfWarLeaderboard, turfWarLeaderboardLastMatch;
  std::vector<TurfWarLeaderBoard> turfWarHistory;
  std::vector<TurfWarSeasonStats> turfWarSeasonStats;
  std::vector<CCEventSeasonStats> ccEventSeasonStats;
  void Fields(XmlFields& f);
};

// The contest between clubs: now, last time, and its history.
class TurfWarStatusRequest final : public GameServerRequest<TurfWarStatusResponse> {
 public:
  TurfWarStatusRequest() : GameServerRequest("clubcontestgetstatus") {}
};
