/*
 * Reads the list of achievement progress and finds single entries in it by id.
 */
#include "net/api/progression/GetPlayerAchievementProgressRequest.h"

#include "engine/data/FindFirst.h"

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
  // Returns a pointer into the list, not a copy, and the first match if an id occurs twice.
  return FindFirst(achievements, &AchievementProgress::id, id);
}
