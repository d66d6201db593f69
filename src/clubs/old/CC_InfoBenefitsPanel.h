#pragma once
#include "clubs/levels/CountryClubBenefitsConfig.h"
#include "clubs/lists/CC_InfoBasePanel.h"
#include "engine/ui/Label.h"
#include "engine/ui/scrolling/ScrollView.h"

struct CountryClubData;

// One benefit of a level.
class CC_BenefitBlock final : public TemplateParts {
 public:
  Part<Label> benefitType{this, "benefitType"};
  Part<Label> benefitName{this, "benefitName"};
};

// A level and its new benefits compared with the previous level.
class CC_BenefitsEntry final : public TemplateParts {
 public:
  using Level = CountryClubBenefitsConfig::Level;
  struct Benefit {
    std::string title, text;
    bool operator==(const Benefit&) const = default;
  };
  static std::vector<Benefit> BenefitsOf(const Level* previous, const Level& level);

  void Init(const Level* previous, const Level& level, int clubLevel);

 private:
  Part<Label> level{this, "ladderLevel"};
  Part<GameObject> reachedLook{this, "reachedLook"};
  Part<GameObject> benefitGrid{this, "benefitGrid"};
  Part<CC_BenefitBlock> benefitTemplate{this, "benefitTemplate"};
};

// The list of levels, followed by a row that promises more.
class CC_InfoBenefitsPanel final : public CC_InfoBasePanel {
 public:
  void UpdateBenefits(const CountryClubData& club);

 private:
  Routine CenterOnCurrentBenefit();

  Part<CC_BenefitsEntry> benefitsEntryPrefab{this, "benefitsEntryPrefab"};
  Part<GameObject> benefitsMoreToComePrefab{this, "benefitsMoreToComePrefab"};
  Part<GameObject> benefitsGridParent{this, "benefitsGridParent"};
  Part<ScrollView> benefitsScrollView{this, "benefitsScrollView"};
  Ref<GameObject> currentBenefit;  // null on the first level, which needs no scrolling
};
