#pragma once
#include "clubs/levels/CountryClubBenefitsConfig.h"

// Something that a club has from a level on.
struct LevelBenefit {
  enum class RewardType {
    CourseBuilder,
    CCPasses,
    Tournaments,
    ClubXP,
    PlayerXP,
    Tees,
    GreenSpeed,
    RuvizuDid,
    DoraVez
  };
  RewardType type;
  int count = 0, paidCount = 0;  // the latter for tournaments

  bool operator==(const LevelBenefit&) const = default;

  // What is new at a level; for the first one there is no level before it.
  static std::vector<LevelBenefit> NewAt(const CountryClubBenefitsConfig::Level& level,
                                         const CountryClubBenefitsConfig::Level* previous);
};
