/*
 * Fetches progress on achievements without adding parameters of its own. The reply keeps one
 * record per list entry.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

struct AchievementProgress {
  std::string id;
  std::int64_t totalProgress = 0, levelProgress = 0;
  std::int32_t levelClaimed = 0;
  void Fields(XmlFields& f);
};

struct GetPlayerAchievementProgressResponse : BaseResponse {
  std::vector<AchievementProgress> achievements;

  /* The result points into achievements, so it must not be used after the response is destroyed or
     the list changes. */
  const AchievementProgress* GetAchievementData(const std::string& id) const;
  void Fields(XmlFields& f);
};

class GetPlayerAchievementProgressRequest final : public GameServerRequest<GetPlayerAchievementProgressResponse> {
 public:
  GetPlayerAchievementProgressRequest() : GameServerRequest("GetPlayerAchievementProgress") {}
};
