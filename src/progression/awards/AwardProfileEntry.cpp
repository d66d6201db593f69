/*
 * Fills the entry of a badge: the picture from the badge data, the texts from the details that
 * came with it.
 */
#include "progression/awards/AwardProfileEntry.h"

#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "events/shootouts/views/ShootoutsBadgeEntry.h"
#include "progression/awards/PlayerBadges.h"

AwardProfileEntry::AwardProfileEntry() = default;
AwardProfileEntry::~AwardProfileEntry() = default;

void AwardProfileEntry::Init(const ShootoutsBadgeLogic::BadgeData& badgeData, const DetailedBadgeData& data) {
  badge->Init(badgeData);
  showdownTitle->SetText(data.name);
  // Places count from 1, so rank 3 shows as #3. Rank 0, the default when none was sent, shows a
  // text chosen by the badge's frame.
  showdownPlace->SetText(data.rank >= 1 ? "#" + ToText(data.rank)
                                        : StringTable::GetExpandedString("BadgePlace." + badgeData.frame));
  showdownDate->SetText(DateTimeHelper::ShortDate(DateTime::FromUnixMilliseconds(data.utcCreated).ToLocal()));
}
