#include "clubs/levels/LevelBenefits.h"

std::vector<LevelBenefit> LevelBenefit::NewAt(const CountryClubBenefitsConfig::Level& level,
                                              const CountryClubBenefitsConfig::Level* previous) {
  using enum RewardType;
  std::vector<LevelBenefit> benefits;
  const auto addIf = [&benefits](bool isNew, LevelBenefit benefit) {
    if (isNew) benefits.push_back(benefit);
  };
  const LevelBenefit tournaments{Tournaments, level.freeTournaments, level.paidTournaments};
  const LevelBenefit passes{CCPasses, level.superPassCount}, playerXp{PlayerXP, level.personalXpBonusPercent};
  if (!previous) return {passes, playerXp, tournaments};

  addIf(level.superPassCount > previous->superPassCount, passes);
  addIf(level.personalXpBonusPercent != previous->personalXpBonusPercent, playerXp);
  addIf(level.ccXpBonusPercent != previous->ccXpBonusPercent, {ClubXP, level.ccXpBonusPercent});
  addIf(level.courseBuilderCurrencyAward > previous->courseBuilderCurrencyAward,
        {CourseBuilder, level.courseBuilderCurrencyAward});
  addIf(level.freeRuvizuDid != previous->freeRuvizuDid, {RuvizuDid});
  addIf(level.freeDoraVez != previous->freeDoraVez, {DoraVez});
  addIf(level.editTournamentTeesEnabled != previous->editTournamentTeesEnabled, {Tees});
  addIf(level.changeGreenSpeeds != previous->changeGreenSpeeds, {GreenSpeed});
  addIf(level.freeTournaments != previous->freeTournaments, tournaments);
  return benefits;
}
