#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "social/inbox/ItemInboxRecords.h"
#include "state/player/PlayerWide.h"

struct GetCCLeaderboardResultsResponse : BaseResponse {
  bool isLeaderboardRewardNew = false;
  std::int64_t leaderboardWeekStart = 0;
  std::int32_t goalLeaderboardRank = 0, xpLeaderboardRank = 0;
  std::vector<ItemInboxMessageAttachment> goalLeaderboardRewards;
  void Fields(XmlFields& f);
};

// The club's results of last week. A new result is kept in `pendingWeeklySummary`.
class GetCCLeaderboardResultsRequest final : public GameServerRequest<GetCCLeaderboardResultsResponse> {
 public:
  GetCCLeaderboardResultsRequest() : GameServerRequest("GetCCLeaderboardResults") {}
  // Until the club screen has shown it
  static inline PlayerWide<std::shared_ptr<const GetCCLeaderboardResultsResponse>> pendingWeeklySummary;

 private:
  void OnResponse(const WWWWrapper&) override {
    if (response->isLeaderboardRewardNew) *pendingWeeklySummary = response;
  }
};
