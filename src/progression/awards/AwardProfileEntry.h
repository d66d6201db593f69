#pragma once
#include "engine/ui/Label.h"
#include "events/shootouts/views/ShootoutsBadgeEntry.h"

struct DetailedBadgeData;

// A badge that a player won in a shootout.
class AwardProfileEntry final : public TemplateParts {
 public:
  void Init(const ShootoutsBadgeLogic::BadgeData& badge, const DetailedBadgeData& data);

 private:
  Part<ShootoutsBadgeEntry> badge{this, "badge"};
  Part<Label> showdownTitle{this, "showdownTitle"};
  Part<Label> showdownPlace{this, "showdownPlace"};
  Part<Label> showdownDate{this, "showdownDate"};
};
