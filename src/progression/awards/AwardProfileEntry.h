/*
 * Declares the profile entry of a badge, which combines the badge's picture with its labels.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"
#include "events/shootouts/model/ShootoutsBadgeLogic.h"

class ShootoutsBadgeEntry;
struct DetailedBadgeData;

// A badge that a player won in a shootout.
class AwardProfileEntry final : public TemplateParts {
 public:
  // Both are defined in the source file, because `badge` is a part whose class is only declared
  // here and is complete there.
  AwardProfileEntry();
  ~AwardProfileEntry() override;

  void Init(const ShootoutsBadgeLogic::BadgeData& badge, const DetailedBadgeData& data);

 private:
  Part<ShootoutsBadgeEntry> badge{this, "badge"};
  Part<Label> showdownTitle{this, "showdownTitle"};
  Part<Label> showdownPlace{this, "showdownPlace"};
  Part<Label> showdownDate{this, "showdownDate"};
};
