#pragma once
#include "clubs/levels/CountryClubBenefitsConfig.h"

// A benefit that a club gets at a level.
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
  int count = 0, paidCount = 0;  // paidCount: only for tournaments

  bool operator==(const LevelBenefit&) const = default;

  // Returns what is new at `level`; `previous` is null for the first level.
  static std::vector<LevelBenefit> NewAt(const CountryClubBenefitsConfig::Level& level,
                                         const CountryClubBenefitsConfig::Level* previous);
};
