#include "progression/awards/AwardProfileCareerEntry.h"

#include "core/text/DateTimeHelper.h"
#include "progression/awards/PlayerBadges.h"

void AwardProfileCareerEntry::Init(const DetailedAchievementData& data) {
  achievementName->SetText(data.name);
  description->SetText(data.description);
  higehstLevel->SetText(ToText(data.highestLevel));
  highestAmount->SetText(ToText(data.highestAmount, "N0"));
  claimedDate->SetText(DateTimeHelper::ShortDate(DateTime::FromUnixMilliseconds(data.utcClaimed)));
}
