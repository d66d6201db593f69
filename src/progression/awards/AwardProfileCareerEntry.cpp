/*
 * Fills the entry of a player's achievement and a table with a row for each of its levels. The
 * rows are all made in Init, so the toggle only has to show or hide the table.
 */
#include "progression/awards/AwardProfileCareerEntry.h"

#include "core/text/DateTimeHelper.h"
#include "engine/ui/templates/Template.h"

void AwardsProfileCareerLevelsEntry::Init(const DetailedAchievementData::Level& level,
                                          const DetailedAchievementData& achievement) {
  achievementName->SetText(achievement.name);
  higehstLevel->SetText(ToText(level.level));
  highestAmount->SetText(ToText(level.amount, "N0"));
  icon->Init(achievement.id, level.level);
}

void AwardProfileCareerEntry::Init(const DetailedAchievementData& data) {
  achievementName->SetText(data.name);
  description->SetText(data.description);
  higehstLevel->SetText(ToText(data.highestLevel));
  highestAmount->SetText(ToText(data.highestAmount, "N0"));
  // The day is taken after the change to local time: 23:30 UTC already belongs to the next day at
  // UTC+1.
  claimedDate->SetText(DateTimeHelper::ShortDate(DateTime::FromUnixMilliseconds(data.utcClaimed).ToLocal()));
  icon->Init(data.id, data.highestLevel);

  // Without levels there is nothing to unfold, so the toggle disappears too.
  showLevelsToggle->gameObject->SetActive(!data.levels.empty());
  showLevelsToggle->onChange.Add(this, &AwardProfileCareerEntry::OnToggleChange);
  // The toggle's value is not set here, and it has to be on in the template to agree with the
  // hidden table.
  levelTable->SetActive(false);
  for (const DetailedAchievementData::Level& level : data.levels) {
    const auto row = Instantiate<AwardsProfileCareerLevelsEntry>("Rewards/CareerLevelRow", levelTable);
    row->gameObject->name = "AwardProfileCareerEntry" + ToText(level.level, "D2");
    row->Init(level, data);
  }
}
