#include "net/api/progression/GetPlayerAchievementProgressRequest.h"

void AchievementProgress::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("TotalProgress", totalProgress);
  f.Attribute("LevelProgress", levelProgress);
  f.Attribute("LevelClaimed", levelClaimed);
}

void GetPlayerAchievementProgressResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("Achievements", "e", achievements);
}
const AchievementProgress* GetPlayerAchievementProgressResponse::GetAchievementData(const std::string& id) const {
  const auto found = std::ranges::find(achievements, id, &AchievementProgress::id);
  return found == achievements.end() ? nullptr : &*found;
}
