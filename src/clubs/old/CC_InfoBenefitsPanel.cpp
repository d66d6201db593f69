#include "clubs/old/CC_InfoBenefitsPanel.h"

#include "clubs/CountryClubData.h"
#include "core/strings/StringTable.h"
#include "engine/data/Format.h"

using StringTable::GetString;

static CC_BenefitsEntry::Benefit Experience(const CC_BenefitsEntry::Level& level, bool isPersonal) {
  const bool isWithPass = level.id == 6 || level.id == 12;
  const int percent = isPersonal ? level.personalXpBonusPercent : level.ccXpBonusPercent;
  return {GetString(isWithPass ? "benefits.usingpass" : "benefits.xpbonus"),
          StringTable::GetFormattedString(isPersonal ? "benefits.perround" : "benefits.clubxp", ToText(percent))};
}

std::vector<CC_BenefitsEntry::Benefit> CC_BenefitsEntry::BenefitsOf(const Level* previous, const Level& level) {
  static const Level nothing;
  const Level& before = previous ? *previous : nothing;
  std::vector<Benefit> benefits;
  const auto addIf = [&benefits](bool isNew, const auto& make) {
    if (isNew) benefits.push_back(make());
  };
  const auto differs = [&](auto member) { return before.*member != level.*member; };

  addIf(!previous || differs(&Level::memberLimit),
        [&] { return Benefit{GetString("CCHomeInfo.Members"), ToText(level.memberLimit)}; });
  addIf(!previous || differs(&Level::officerLimit),
        [&] { return Benefit{GetString("CCHomeInfo.Directors"), ToText(level.officerLimit)}; });
  const bool isPersonal = differs(&Level::personalXpBonusPercent);
  addIf(isPersonal || differs(&Level::ccXpBonusPercent), [&] { return Experience(level, isPersonal); });
  addIf(!previous || differs(&Level::freeTournaments), [&] {
    return Benefit{StringTable::GetFormattedString("CC_BenefitsEntry.XFreeTournaments", ToText(level.freeTournaments)),
                   StringTable::GetFormattedString("CC_BenefitsEntry.XPaidTournaments", ToText(level.paidTournaments))};
  });
  if (differs(&Level::editTournamentTeesEnabled)) {
    benefits.push_back({"", GetString("benefits.selectcustom")});
  } else if (differs(&Level::freeRuvizuDid)) {
    benefits.push_back({GetString("benefits.MemberGift"), GetString("benefits.freeruvizudid")});
  } else if (differs(&Level::freeDoraVez)) {
    benefits.push_back({GetString("benefits.MemberGift"), GetString("benefits.freedoravez")});
  }
  const int courseBuilders = level.courseBuilderCurrencyAward - before.courseBuilderCurrencyAward;
  addIf(previous && courseBuilders > 0, [&] {
    return Benefit{"", StringTable::GetFormattedString("benefits.coursebuilders", ToText(courseBuilders))};
  });
  addIf(differs(&Level::changeGreenSpeeds),
        [&] { return Benefit{GetString("benefits.GreenSpeed1"), GetString("benefits.GreenSpeed2")}; });
  return benefits;
}

void CC_BenefitsEntry::Init(const Level* previous, const Level& shown, int clubLevel) {
  level->SetText(ToText(shown.id));
  reachedLook->SetActive(clubLevel >= shown.id);
  for (const Benefit& benefit : BenefitsOf(previous, shown)) {
    const auto block = Instantiate(benefitTemplate, benefitGrid);
    block->benefitType->SetText(benefit.title);
    block->benefitType->gameObject->SetActive(!benefit.title.empty());
    block->benefitName->SetText(benefit.text);
  }
}

void CC_InfoBenefitsPanel::UpdateBenefits(const CountryClubData& club) {
  for (const auto& row : std::vector(benefitsGridParent->Children())) row->DestroyNow();
  currentBenefit = nullptr;
  const auto levels = CountryClubBenefitsConfig::ListedLevels();
  for (std::size_t index = 0; index < levels.size(); ++index) {
    const auto row = Instantiate(benefitsEntryPrefab, benefitsGridParent);
    row->gameObject->name = Format("{0:D4}", {levels[index].id});
    row->Init(index == 0 ? nullptr : &levels[index - 1], levels[index], club.experienceLevel);
    const bool isCurrent = levels[index].id == club.experienceLevel && club.experienceLevel > 1;
    if (isCurrent) currentBenefit = Ref<GameObject>(row->gameObject);
  }
  Instantiate(benefitsMoreToComePrefab, benefitsGridParent)->name = Format("{0:D4}", {int(levels.size()) + 1});
  StartRoutine(CenterOnCurrentBenefit());
}

Routine CC_InfoBenefitsPanel::CenterOnCurrentBenefit() {
  co_await NextFrame();
  co_await EndOfFrame();
  if (currentBenefit) benefitsScrollView->Reveal(currentBenefit);
}
