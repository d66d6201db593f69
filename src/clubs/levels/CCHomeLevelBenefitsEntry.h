/*
 * Declares the two templates of the benefits list, one nested in the other: a level entry creates
 * the individual entries inside its own grid.
 */
#pragma once
#include "clubs/levels/LevelBenefits.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/templates/TemplateParts.h"

// One benefit of a club level.
class CCHomeIndividualLevelBenefitsEntry final : public TemplateParts {
 public:
  // Expects a fresh entry from the template; the type of the benefit decides which labels stay
  // visible.
  void Init(const LevelBenefit& reward);

 private:
  Part<Sprite> benefitIcon{this, "benefitIcon"};
  Part<Label> countLabel{this, "countLabel"};
  Part<Label> label1{this, "label1"};
  Part<Label> label2{this, "label2"};
};

// A club level with its new benefits. Levels that the club hasn't reached are dimmed.
class CCHomeLevelBenefitsEntry final : public TemplateParts {
 public:
  using Level = CountryClubBenefitsConfig::Level;
  // The previous level is null for the first row. It serves only for comparison, to find what is
  // new.
  void Init(const Level* previous, const Level& level, int clubLevel);

 private:
  Part<Label> levelLabel{this, "entryLevelLabel"};
  Part<GameObject> reachedMark{this, "reachedMark"};
  Part<GameObject> lockedMark{this, "lockedMark"};
  Part<CCHomeIndividualLevelBenefitsEntry> benefitPrefab{this, "benefitPrefab"};
  // Receives the entries created from benefitPrefab.
  Part<GameObject> benefitsGrid{this, "entryBenefitsGrid"};
  Part<GameObject> membersParent{this, "membersParent"};
  Part<Label> membersCount{this, "membersCount"};
  Part<GameObject> officersParent{this, "officersParent"};
  Part<Label> officersCount{this, "officersCount"};
};
