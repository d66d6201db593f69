/*
 * Fills one row of the achievements list from a definition and the player's progress. Init works
 * out the current level, switches the row between its active and completed states, and fills in
 * prize, progress and buttons only if a level is left. SetProgress picks one of three displays:
 * tier names, a best score or a counter with a slider.
 */
#include "progression/achievements/AchievementsProgressEntry.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"

void AchievementsProgressEntry::Init(int index, const AchievementsConfig::Achievement& definition,
                                     const AchievementProgress* progress) {
  // The row keeps a copy, from which the click handler takes the achievement.
  achievement = definition;
  titleLabel->SetText(StringTable::GetExpandedString("Achievement.Name." + achievement.id));
  descriptionLabel->SetText(StringTable::GetExpandedString("Achievement.Description." + achievement.id));
  // The list is sorted by object name, so these names put collectable achievements at the top.
  const bool isReady = achievement.IsReadyToRedeem(progress);
  // At index 7 a collectable row is named Achievement_00007, any other Achievement_10007.
  gameObject->name = "Achievement_" + ToText(isReady ? index : index + 10000, "D5");

  const AchievementsConfig::Level* level = achievement.CurrentLevel(progress);
  activeState->SetActive(level);
  completedState->SetActive(!level);
  progressParent->SetActive(level);
  prizesParent->SetActive(level && !level->rewards.empty());
  // The level's place in the list, counted from 1. When all levels are redeemed, it is the last
  // one's number.
  const int number = level ? int(level - achievement.levels.data()) + 1 : int(achievement.levels.size());
  awardIcon->Init(achievement.id, number);
  levelLabel->gameObject->SetActive(level);
  // Everything below reads the level, which is null for a completed achievement.
  if (!level) return;

  levelLabel->SetText(StringTable::GetFormattedString("ViewAchievements.LVL", ToText(number)));
  // Only the first reward of a level is shown.
  if (!level->rewards.empty()) SetPrize(level->rewards.front());
  SetProgress(achievement.CurrentValue(progress), level->progress);
  // Exactly one of the two buttons is visible.
  goButton->gameObject->SetActive(!isReady);
  collectButton->gameObject->SetActive(isReady);
}

void AchievementsProgressEntry::SetPrize(const AchievementsConfig::Reward& reward) {
  prizeLabel->SetText(ShowReward(reward, RewardLook::Style::Amount).modifier);
}

static std::string TierNamed(std::int64_t number) {
  // Clamped before the cast, so that a number outside the known tiers still gives a valid one.
  return EnumConverter::TierItemToLocalizedString(Tier(std::clamp<std::int64_t>(number, 0, int(Tier::TourChampion))));
}

void AchievementsProgressEntry::SetProgress(std::int64_t current, std::int32_t target) {
  const bool countsTiers = achievement.id == "TIER_UP", isScore = !countsTiers && achievement.IsLowerBetter();
  progressLabel_Long->gameObject->SetActive(countsTiers);
  progressLabel->gameObject->SetActive(!countsTiers);
  // A score improves downwards, so a filling bar would mislead; 72/70 appears as text only.
  progressSlider->gameObject->SetActive(!countsTiers && !isScore && target > 0);
  bestScoreLabel->SetActive(isScore);
  if (countsTiers) return progressLabel_Long->SetText(TierNamed(current) + "/" + TierNamed(target));
  progressLabel->SetText(ToText(current) + "/" + ToText(target));
  // The check prevents a division by zero. 30 of 40 fills the slider to 0.75.
  if (target > 0) progressSlider->SetValue(float(current) / float(target));
}
