/*
 * Reads the achievement definitions and judges a player's progress against them. The definitions
 * hold no player state: callers pass in the progress record, or null for an achievement not begun.
 * The current level follows from the number of claimed levels, and readiness compares the progress
 * with that level's target in the direction that tracking sets. Course and entry fee come from the
 * triggers.
 */
#include "progression/achievements/AchievementsConfig.h"

#include "engine/data/Text.h"
#include "net/api/progression/GetPlayerAchievementProgressRequest.h"
#include "state/player/Player.h"

void AchievementsConfig::Reward::Fields(XmlFields& f) {
  f.Attribute("type", type);
  f.Attribute("code", code);
  f.Attribute("quantity", quantity);
}
void AchievementsConfig::Level::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("progress", progress);
  f.List("rewards", "reward", rewards);
}
void AchievementsConfig::Achievement::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("name", name);
  f.Attribute("description", description);
  f.Attribute("tracking", tracking);
  f.Attribute("precision", precision);
  f.Attribute("minTier", minTier);
  f.Attribute("minLevel", minLevel);
  f.Attribute("category", category);
  f.List("levels", "level", levels);
  // The element name decides which trigger type is created; a new type needs an entry here.
  f.Kinds<Triggers>("triggers", triggers,
                    {{"TotalScoreUpdate", Make<Triggers, TotalScoreUpdate>},
                     {"RoundScorePosted", Make<Triggers, RoundScorePosted>},
                     {"RoundComplete", Make<Triggers, RoundCompleteTrigger>}});
}

bool AchievementsConfig::Achievement::RestrictedByLevelOrTier(const Player& player) const {
  // The tier limit holds for everyone, while direct payers are exempt from the level limit.
  return player.tier < minTier || (player.level < minLevel && !player.isDirectPayer);
}

const AchievementsConfig::Level* AchievementsConfig::Achievement::CurrentLevel(
    const AchievementProgress* progress) const {
  // The count of claimed levels is also the index of the next one: after 2 claims, levels[2] is
  // the third. Negative counts are treated as 0. This relies on the levels being listed in
  // ascending order.
  const auto index = std::size_t(progress ? std::max(progress->levelClaimed, 0) : 0);
  return index < levels.size() ? &levels[index] : nullptr;
}

std::int64_t AchievementsConfig::Achievement::CurrentValue(const AchievementProgress* progress) const {
  constexpr int worstScore = 150;
  if (progress) return progress->levelProgress;
  // Where lower is better, 0 would look like a perfect result, so an achievement not begun starts
  // from a high score.
  return IsLowerBetter() ? worstScore : 0;
}

bool AchievementsConfig::Achievement::IsReadyToRedeem(const AchievementProgress* progress) const {
  const Level* level = CurrentLevel(progress);
  if (!progress || !level) return false;
  // Reaching the target exactly is enough. For a lowest score with target 70, 68 is ready and 72
  // isn't; for a count with target 10, 10 is ready.
  return IsLowerBetter() ? progress->levelProgress <= level->progress : progress->levelProgress >= level->progress;
}

bool AchievementsConfig::Achievement::NeedsGame() const {
  // The ids are matched whole. The literals join into one string, so each line but the last must
  // end with a space, or two ids would merge.
  const auto ids = Split(
      "BEST_SCORE_ROYAL_ST_GEORGE BEST_OF_PGA BEST_SCORE_TORREY_PINES BEST_SCORE_CONGRESSIONAL BEST_SCORE_ERIN_HILLS "
      "BEST_SCORE_ST_ANDREWS BEST_SCORE_MERION BEST_SCORE_BETHPAGE BEST_SCORE_KIAWAH BEST_SCORE_OAKMONT "
      "BEST_SCORE_PINEHURST BEST_SCORE_PEBBLE_BEACH BEST_SCORE_CHAMBERS_BAY BEST_SCORE_BOH BEST_SCORE_BOF "
      "BEST_SCORE_WOLF_CREEK BEST_SCORE_BOP3 BEST_SCORE_BOP4 BEST_SCORE_BOP5 BEST_SCORE_OLYMPIC_CLUB BEST_OF_BANDON",
      " ");
  return std::ranges::find(ids, id) != ids.end();
}

// Returns the given member of the last trigger that is a Kind or derives from it, even if that
// member is empty there; with no such trigger the result is empty. For CourseTrigger this covers
// both TotalScoreUpdate and RoundScorePosted.
template <class Kind>
static std::string OfLastTrigger(const AchievementsConfig::Achievement& achievement, std::string Kind::* value) {
  std::string last;
  for (const auto& trigger : achievement.triggers) {
    if (const auto* found = dynamic_cast<const Kind*>(trigger.get())) last = found->*value;
  }
  return last;
}
std::string AchievementsConfig::Achievement::CourseId() const { return OfLastTrigger(*this, &CourseTrigger::course); }
std::string AchievementsConfig::Achievement::CoinRoomEntryFee() const {
  return OfLastTrigger(*this, &RoundCompleteTrigger::coinRoomEntryFee);
}
